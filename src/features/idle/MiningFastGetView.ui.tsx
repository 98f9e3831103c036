import { inPackage } from "#layout";
import { Body, Button, Holder, itemSize, On, PopUp, RedDot, Well } from "../../ui/layout";

const window = { width: 692, height: 560 };
const edge = 40;
const width = window.width - 2 * edge;
const list = { y: 176, height: 190 };
/** Code places the price beside the ad, or alone in the middle. */
const button = { y: 414, adX: 89, costX: 407, badge: 170 };

export default inPackage("MiningFastGet", {
  MiningFastGetView: (
    <PopUp {...window}>
      <Body name="Desc" size={26} x={edge} y={88} width={width} align="center" />
      <Well x={edge} y={list.y - 20} width={width} height={list.height + 30} />
      <list
        name="ItemList"
        item="Comm/ItemIcon"
        x={edge + 20}
        y={list.y + (list.height - itemSize) / 2 - 4}
        width={width - 40}
        height={itemSize + 10}
        flow="row"
        align="center"
        columnGap={26}
      />
      <Holder name="EffectPatent" x={window.width / 2} y={list.y + list.height / 2} />
      <Button
        name="ADBtn"
        kind="buy"
        label="免费"
        sign="ui://Comm/shangdian_btn_mini_lv_shiping"
        x={button.adX}
        y={button.y}
      >
        <RedDot name="red1" x={button.badge} y={-10} />
      </Button>
      <Button name="CostBtn" kind="buy" x={button.costX} y={button.y}>
        <loader name="BtnIconImg" x={34} y={14} width={44} height={44} touchable={false} />
        <On name="NumTxt" ground="honey" size={30} x={84} y={12} width={90} height={46} />
        <RedDot name="red" x={button.badge} y={-10} />
      </Button>
    </PopUp>
  ),
});
