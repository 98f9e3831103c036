import { inPackage } from "#layout";
import type { Child } from "../../shared/layout/jsx-runtime";
import { Body, Button, Card, Heading, itemSize, PopUp } from "../../ui/layout";

const width = 620;
const edge = 34;
const row = width - 2 * edge;

/** What a hero chest of the pass holds; `children` stand below. */
const ChestPreview = ({ height, children }: { height: number; children: Child }) => (
  <PopUp width={width} height={height}>
    <loader name="ChestImg" x={(width - 170) / 2} y={76} width={170} height={170} />
    <Card x={edge} y={264} width={row} height={itemSize + 40} touchThrough />
    <list
      name="AwardsList"
      item="Comm/ItemIcon"
      x={edge + 20}
      y={282}
      width={row - 40}
      height={itemSize + 4}
      flow="row"
      columnGap={16}
    />
    {children}
  </PopUp>
);

export default inPackage("GatePass", {
  GateBoxAwardView: (
    <ChestPreview height={584}>
      <Button name="OkBtn" kind="yes" label="知道了" x={(width - 230) / 2} y={446} />
      <Button name="GetBtn" kind="yes" label="领取" x={(width - 230) / 2} y={446} />
    </ChestPreview>
  ),
  GateBoxAwardAndBuyView: (
    <ChestPreview height={800}>
      <Card look="chosen" x={edge} y={440} width={row} height={196} touchThrough />
      <Heading name="Name" size={32} x={edge + 24} y={458} width={row - 48} height={44} align="center" />
      <Body name="Content" x={edge + 40} y={512} width={row - 80} align="center" />
      <Button name="OkBtn" kind="no" label="再想想" x={edge + 10} y={664} />
      <Button name="BuyBtn" kind="go" x={width - edge - 240} y={664} />
    </ChestPreview>
  ),
});
