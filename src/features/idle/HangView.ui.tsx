/*
 * Lays out the idle window as a pop-up with a picture, the times, two yield plates, the list of
 * awards and two buttons. The parts on the pop-up take their x from `edge`, and the well, note and
 * list share the measures in `list`. `HangView` and `HangWrItem` look the parts up by name, so a
 * renamed part has to be renamed there too.
 */
import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Bright, Button, itemSize, Note, PopUp, Well } from "../../ui/layout";

const window = { width: 640, height: 800 };
const edge = 30;
/**
 * What is left between the edges: 640 - 2 × 30 = 580.
 */
const width = window.width - 2 * edge;
/**
 * The plates start at 30 and at 30 + 580 - 282 = 328, so the second ends at the right edge, 610,
 * with 16 between them.
 */
const plate = { width: 282, height: 66 };
/**
 * The well around it runs from 422 to 646 and so ends above the buttons, which stand at 668.
 */
const list = { y: 438, height: 200 };

/** What a minute yields of one thing. */
const Yield = ({ index }: { index: 0 | 1 }) => (
  <component name={`HangWrTips${index}`} x={edge + index * (width - plate.width)} y={336} {...plate}>
    <loader name="Bg" {...plate} fit="free" touchable={false} />
    <loader name="Icon" x={14} y={4} width={52} height={52} touchable={false} />
    <Bright name="Count" size={26} x={72} width={plate.width - 90} height={58} align="center" />
  </component>
);

/**
 * `EmptyTxt` lies over the same area as the list and starts hidden; `HangView` shows it when an
 * answer brings nothing.
 */
export default inPackage("Hang", {
  HangView: (
    <PopUp {...window}>
      <image src="guaji_img_shuimian" x={edge} y={76} />
      <Bright
        name="HangTime"
        size={34}
        color={textColors.bright}
        x={edge}
        y={88}
        width={width}
        height={50}
        align="center"
      />
      <Bright name="MaxTime" size={22} x={edge + 20} y={268} width={200} height={36} />
      <Yield index={0} />
      <Yield index={1} />
      <Well x={edge} y={list.y - 16} width={width} height={list.height + 24} />
      <Note
        name="EmptyTxt"
        text="才刚收过，一分钟后就有新的"
        size={24}
        x={edge}
        y={list.y}
        width={width}
        height={list.height}
        align="center"
        visible={false}
      />
      <list
        name="ItemList"
        item="Comm/ItemIcon"
        x={edge + 20}
        y={list.y + (list.height - itemSize) / 2 - 8}
        width={width - 40}
        height={itemSize + 10}
        flow="row"
        align="center"
        columnGap={26}
      />
      <Button name="QuickBtn" kind="no" x={edge + 30} y={668} />
      <Button name="GetAwardBtn" kind="yes" x={window.width - edge - 260} y={668} />
    </PopUp>
  ),
});
