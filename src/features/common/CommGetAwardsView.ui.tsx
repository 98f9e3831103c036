import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Bright, Button, Holder, itemSize } from "../../ui/layout";

const columns = 4;
const gap = 36;
/** Room for icons that pop and shine over their edges. */
const margin = 30;
const rows = 3;
/** So much of a further row shows that there are more. */
const peep = 70;
const width = columns * (itemSize + gap) - gap + 2 * margin;
const height = rows * (itemSize + gap) - gap + 2 * margin + peep;
const head = 236;

export default inPackage("CommGetAwards", {
  CommGetAwardsView: (
    <component
      width={750}
      height={1334}
      transitions={[
        {
          name: "open",
          steps: [
            { target: "AnimNode1", prop: "alpha", from: 1, to: 1, duration: 0 },
            { target: "AnimNode1", prop: "scale", from: 1, to: 1, duration: 0 },
            { target: "Shade", prop: "alpha", from: 0, to: 1, duration: 0.2 },
            { target: "AnimNode1.TitleTxt", prop: "alpha", from: 0, to: 1, start: 0.2, duration: 0.1 },
            {
              target: "AnimNode1.TitleTxt",
              prop: "scale",
              from: 1.8,
              to: 1,
              start: 0.2,
              duration: 0.3,
              ease: "backOut",
            },
            { target: "NextBtn", prop: "scale", from: 0, to: 1, start: 0.45, duration: 0.3, ease: "backOut" },
          ],
        },
        {
          name: "close",
          steps: [
            { target: "Shade", prop: "alpha", from: 1, to: 0, duration: 0.2 },
            { target: "AnimNode1", prop: "alpha", from: 1, to: 0, duration: 0.2 },
            { target: "NextBtn", prop: "scale", from: 1, to: 0, duration: 0.15 },
          ],
        },
      ]}
    >
      <graph name="Shade" left={0} right={0} top={0} bottom={0} fillColor="#d92a1530" />
      <component
        name="AnimNode1"
        width={width}
        height={head + height}
        centerX={0}
        centerY={-50}
        pivotX={0.5}
        pivotY={0.5}
        anchor
        touchThrough
      >
        <Holder name="Burst" x={width / 2} y={120} />
        <Holder name="Ribbon" x={width / 2} y={120} />
        <Bright
          name="TitleTxt"
          size={64}
          color={textColors.bright}
          x={width / 2}
          y={112}
          width={400}
          height={90}
          align="center"
          pivotX={0.5}
          pivotY={0.5}
          anchor
        />
        <list
          name="AwardsList"
          item="Comm/ItemIcon"
          y={head}
          width={width}
          height={height}
          flow="flowRow"
          perLine={columns}
          columnGap={gap}
          lineGap={gap}
          margin={[margin, margin, margin, margin]}
          align="center"
        />
      </component>
      <Button name="NextBtn" kind="main" label="收 下" centerX={0} bottom={150} />
    </component>
  ),
});
