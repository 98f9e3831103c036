import { inPackage } from "#layout";
import { Bright, Holder } from "../../ui/layout";
import { DrawButton, DrawCard, drawCard } from "./pieces";

/** Cards in each row. */
const rows = [3, 4, 3];
const gap = 12;
const width = 704;
const height = 1020;

/** The middle of the picture, where rare heroes arrive. */
const stage = { x: width / 2, y: 400 };

const slots = rows.flatMap((count, row) =>
  Array.from({ length: count }, (_, index) => ({
    x: stage.x + (index - (count - 1) / 2) * (drawCard.width + gap),
    y: stage.y + (row - 1) * (drawCard.height + gap),
  })),
);

const again = { y: 850 };

export default inPackage("Lottery", {
  LotteryShowView: (
    <component
      width={750}
      height={1334}
      transitions={[
        {
          name: "TipAni",
          steps: [{ target: "Tips", prop: "alpha", from: 0.5, to: 1, duration: 0.8, repeat: -1, yoyo: true }],
        },
      ]}
    >
      <component name="Mask" left={0} right={0} top={0} bottom={0}>
        <image src="draw_garden" centerX={0} bottom={0} width={1000} height={420} />
      </component>
      <component
        name="AnimNode"
        width={width}
        height={height}
        centerX={0}
        centerY={0}
        pivotX={0.5}
        pivotY={0.5}
        touchThrough
        transitions={[
          {
            name: "BigAni",
            steps: [
              {
                target: "tenLotteryNode.tenBigShowItem",
                prop: "scale",
                from: 0.25,
                to: 1,
                duration: 0.4,
                ease: "backOut",
              },
              // The whole stage feels it.
              { prop: "scale", from: 1.07, to: 1, duration: 0.3 },
            ],
          },
          {
            name: "RotaAni",
            steps: [
              {
                target: "oneLotteryNode.oneLotteryItem",
                prop: "scaleX",
                from: -1,
                to: 1,
                duration: 0.5,
                ease: "quadOut",
              },
            ],
          },
        ]}
      >
        <Holder name="eff2" {...stage} />
        <Holder name="eff3" {...stage} />
        <component name="tenLotteryNode" width={width} height={height} touchThrough>
          <component name="tenComm" width={width} height={height} touchThrough>
            {slots.map((place, index) => (
              <DrawCard name={`n${index + 1}`} {...place} />
            ))}
            <DrawButton name="tenBtn1" kind="no" width={270} x={64} {...again} />
            <DrawButton name="tenBtn2" kind="yes" width={270} x={370} {...again} />
          </component>
          <DrawCard name="tenBigShowItem" size={2.3} {...stage} />
        </component>
        <component name="oneLotteryNode" width={width} height={height} touchThrough>
          <DrawCard name="oneLotteryItem" size={2.3} {...stage} />
          <DrawButton name="oneBtn" kind="yes" width={270} x={217} {...again} />
        </component>
        <Holder name="eff" {...stage} />
      </component>
      <Bright
        name="Tips"
        text="点一下，继续"
        size={28}
        centerX={0}
        bottom={110}
        width={400}
        height={44}
        align="center"
        touchable={false}
      />
    </component>
  ),
});
