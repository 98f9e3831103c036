import { inPackage } from "#layout";
import { AwardList, Button, Heading, itemSize, Note, page, RowCard } from "../../ui/layout";
import { ListPage } from "../activity/pieces";

const button = { x: page.row - 193, width: 175 };

export default inPackage("OperationStarUp", {
  OperationStarUpView: <ListPage item="OperationStarUpItem" />,
  OperationStarUpItem: (
    <RowCard width={page.row} height={194}>
      <image name="StartBg" src="hero_img_star0" x={20} y={9} alpha={0.35} />
      <image name="prgImg" src="hero_img_star0" x={20} y={9} />
      <Heading name="Name" size={28} x={68} y={8} width={410} height={42} />
      <list
        name="FreeAward"
        item="Comm/ReadyIcon"
        x={18}
        y={66}
        width={itemSize + 10}
        height={itemSize}
        scaleX={0.9}
        scaleY={0.9}
        clip={false}
        flow="row"
        scroll="none"
      />
      <AwardList x={146} y={66} width={3 * itemSize + 20} />
      <Note name="CountTxt" size={22} {...button} y={20} height={34} align="center" />
      <Button name="BuyBtn" kind="rowGo" x={button.x} y={74} />
      <Note name="OldTxt" size={20} {...button} y={146} height={28} align="center" />
    </RowCard>
  ),
});
