import { soundNumbers } from "../../../shared/soundNumbers";
import { Body, Button, Frame } from "../../../ui/layout";
import { battleView } from "../battleView";

const width = 680;

export default battleView(
  "PassAwardUI",
  { fields: { bgColor: "#b32a1530", sound: soundNumbers.award } },
  <Frame
    name="page"
    title="守关奖励"
    width={width}
    height={760}
    centerX={0}
    centerY={-20}
    pivotX={0.5}
    pivotY={0.5}
  >
    <Body text="虫子回家了，留下了一份礼物。" size={24} x={40} y={66} width={width - 80} align="center" />
    <list
      name="list"
      item="Battle/PassAwardItem"
      x={40}
      width={width - 80}
      top={116}
      bottom={134}
      lineGap={10}
    />
    <Button name="btnOK" kind="yes" label="收下" x={(width - 230) / 2} bottom={32} />
  </Frame>,
);
