/*
 * Lays out the popup of the single award. InitialTopupView finds the text, list, effect holder and
 * button by the names given here, so both must change together.
 */
import { inPackage } from "#layout";
import { Body, Button, Holder, itemSize, PopUp, Well } from "../../ui/layout";

/**
 * Text and well leave the edge free on both sides: 620 - 2 * 34 = 552. The list lies 20 further in
 * on each side and is 512 wide.
 */
const width = 620;
const edge = 34;

export default inPackage("InitialTopupView", {
  InitialTopupView: (
    <PopUp title="首充" width={width} height={500}>
      <Body name="ContentText" size={28} x={edge} y={84} width={width - 2 * edge} align="center" />
      <Well x={edge} y={150} width={width - 2 * edge} height={itemSize + 48} />
      <Holder name="EffectNode" x={width / 2} y={150 + (itemSize + 48) / 2} />
      <list
        name="RewardList"
        item="Comm/ItemIcon"
        x={edge + 20}
        y={172}
        width={width - 2 * edge - 40}
        height={itemSize + 4}
        flow="row"
        columnGap={24}
        align="center"
        scroll="none"
      />
      <Button name="BuyBtn" kind="go" label="敬请期待" x={(width - 230) / 2} y={354} />
    </PopUp>
  ),
});
