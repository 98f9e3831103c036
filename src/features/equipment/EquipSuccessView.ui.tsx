import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Bright, Holder, itemSize, Note } from "../../ui/layout";

const width = 700;
const columns = 4;
const gap = 30;

export default inPackage("EquipSuccess", {
  EquipSuccessView: (
    <component
      width={750}
      height={1334}
      transitions={[
        {
          name: "UpDownAni",
          steps: [
            { target: "Middle.Ribbon", prop: "scale", from: 0.3, to: 1, duration: 0.3, ease: "backOut" },
            { target: "Middle.Title", prop: "alpha", from: 0, to: 1, duration: 0.2 },
            { target: "Tips", prop: "alpha", from: 0, to: 1, start: 0.8, duration: 0.3 },
          ],
        },
      ]}
    >
      <component name="Mask" left={0} right={0} top={0} bottom={0}>
        <graph left={0} right={0} top={0} bottom={0} fillColor="#e02a1530" />
      </component>
      <component name="Middle" width={width} height={760} centerX={0} centerY={-40} touchThrough>
        <Holder name="Burst" x={width / 2} y={90} />
        <image name="Ribbon" src="ribbon" x={70} y={36} width={560} height={104} pivotX={0.5} pivotY={0.5} />
        <Bright
          name="Title"
          text="合成成功"
          size={50}
          color={textColors.bright}
          x={190}
          y={42}
          width={320}
          height={76}
          align="center"
        />
        <list
          name="EquipList"
          item="Comm/ItemIcon"
          x={(width - columns * (itemSize + gap) + gap) / 2 - 20}
          y={190}
          width={columns * (itemSize + gap) - gap + 40}
          height={3 * (itemSize + gap) + 40}
          margin={[20, 20, 20, 20]}
          flow="flowRow"
          perLine={columns}
          columnGap={gap}
          lineGap={gap}
          align="center"
          touchThrough
        />
      </component>
      <Note
        name="Tips"
        text="点一下，继续"
        size={28}
        color="#ffffff"
        centerX={0}
        bottom={170}
        touchable={false}
      />
    </component>
  ),
});
