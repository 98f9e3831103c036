import { inPackage } from "#layout";
import { Bright, Button, Celebration, celebration } from "../../ui/layout";

const { width, picture } = celebration;
const badge = 210;

export default inPackage("PlayerUpLevel", {
  PlayerUpLevelView: (
    <Celebration news="等级提升">
      <image
        src="common_icon_level"
        x={picture.x - badge / 2}
        y={picture.y - badge / 2}
        width={badge}
        height={badge}
      />
      <Bright
        name="LevelTxt"
        size={80}
        x={picture.x - 80}
        y={picture.y - 45}
        width={160}
        height={100}
        align="center"
      />
      <list
        name="AwardsList"
        item="Comm/ItemIcon"
        y={478}
        width={width}
        height={140}
        flow="row"
        columnGap={30}
        align="center"
        scroll="none"
      />
      <Button name="GetAwardBtn" kind="main" label="收 下" x={width / 2 - 150} y={670} />
    </Celebration>
  ),
});
