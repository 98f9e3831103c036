import { inPackage } from "#layout";
import { Body, Button, Card, itemSize, PopUp, SectionHead, Well } from "../../ui/layout";

const window = { width: 690, height: 880 };
const edge = 34;
const row = window.width - 2 * edge;
const line = 92;

export default inPackage("GatePassDes", {
  GatePassDesView: (
    <PopUp title="战令好在哪" {...window}>
      <list
        name="DesList"
        item="GatePassDesListItem"
        x={edge}
        y={78}
        width={row}
        height={3 * line}
        scroll="none"
      />
      <component x={edge + (row - 698) / 2} y={370} width={698} height={56} touchThrough>
        <SectionHead text="战令奖励一共有" />
      </component>
      <Well x={edge} y={430} width={row} height={300} />
      <list
        name="RewardList"
        item="Comm/ItemIcon"
        x={edge + 22}
        y={448}
        width={row - 44}
        height={264}
        flow="flowRow"
        perLine={4}
        columnGap={(row - 44 - 4 * itemSize) / 3}
        lineGap={18}
      />
      <Button name="ConfirmBtn" kind="yes" label="知道了" x={(window.width - 230) / 2} y={754} />
    </PopUp>
  ),
  GatePassDesListItem: (
    <component width={row} height={line}>
      <Card width={row} height={line - 10} touchThrough />
      <loader name="Icon" x={18} y={8} width={66} height={66} />
      <Body name="DesText" size={26} x={104} y={24} width={row - 124} height={36} />
    </component>
  ),
});
