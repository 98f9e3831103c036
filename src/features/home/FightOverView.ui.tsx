import { inPackage } from "#layout";
import { Mask, Well } from "../../ui/layout";

const panel = { width: 660, height: 320, centerX: 0, centerY: 0 };

export default inPackage("FightOver", {
  FightOverView: (
    <component width={750} height={1334}>
      <Mask />
      <Well {...panel} />
      <list
        name="AwardsList"
        item="Comm/ItemIcon"
        {...panel}
        width={600}
        height={270}
        flow="flowRow"
        perLine={4}
        columnGap={40}
        lineGap={20}
      />
    </component>
  ),
});
