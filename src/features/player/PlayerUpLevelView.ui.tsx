import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Bright, Button, Holder, Mask } from "../../ui/layout";

const width = 700;
const badge = 210;

export default inPackage("PlayerUpLevel", {
  PlayerUpLevelView: (
    <component width={750} height={1334}>
      <Mask />
      <component
        name="AnimNode"
        width={width}
        height={800}
        centerX={0}
        centerY={-20}
        pivotX={0.5}
        pivotY={0.5}
        touchThrough
      >
        <Holder name="AnimationNode" x={width / 2} y={230} />
        <image src="common_icon_level" x={(width - badge) / 2} y={120} width={badge} height={badge} />
        <Bright
          name="LevelTxt"
          size={80}
          x={width / 2 - 80}
          y={180}
          width={160}
          height={100}
          align="center"
        />
        <image src="ribbon" x={70} y={330} width={width - 140} height={104} />
        <Bright
          text="等级提升"
          size={50}
          color={textColors.bright}
          x={width / 2 - 160}
          y={336}
          width={320}
          height={76}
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
          selection="none"
        />
        <Button name="GetAwardBtn" kind="main" label="收 下" x={width / 2 - 150} y={670} />
      </component>
    </component>
  ),
});
