/*
 * Lays out the window in which drawn cards arrive, with one node for up to ten cards and another
 * for a single one. The view shows one of the two, fills the cards by name and plays the
 * transitions by name. Cards, bean, chest and lights share one middle, taken from the stage that
 * also gives the places of the cards, so that everything bursts and grows from the same point.
 */
import { inPackage } from "#layout";
import { Bright, Holder } from "../../ui/layout";
import { cardPlaces, drawStage } from "./cardPlaces";
import { DrawButton, DrawCard } from "./pieces";

/**
 * What remains after the size is taken out is the position of the middle, spread below over
 * holders and big cards.
 */
const { width, height, ...stage } = drawStage;
/** What grows out of the middle of the picture. */
const growing = { width, height, pivotX: stage.x / width, pivotY: stage.y / height };

/**
 * Height shared by the buttons that draw again. The pair spans 64 to 640 and the single one 217 to
 * 487, so both are centred on 352.
 */
const again = { y: 850 };

/**
 * Names and nesting are paths for the view: it looks up "n1" to "n10" by index and moves them when
 * fewer than ten cards come. "RotaAni" and "OutAni" also decide when a single card is over, as the
 * view finishes on their completion; a transition that repeated without end would keep the window
 * shut to taps.
 */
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
          // Out of a chest, which still stands there.
          {
            name: "OutAni",
            steps: [
              { target: "oneLotteryNode", prop: "scale", from: 0.1, to: 1, duration: 0.5, ease: "backOut" },
            ],
          },
        ]}
      >
        <Holder name="eff2" {...stage} />
        <Holder name="chest" {...stage} />
        <Holder name="eff3" {...stage} />
        <component name="tenLotteryNode" width={width} height={height} touchThrough>
          <component name="tenComm" {...growing} touchThrough>
            {cardPlaces(10).map((place, index) => (
              <DrawCard name={`n${index + 1}`} {...place} />
            ))}
            <DrawButton name="tenBtn1" kind="no" width={270} x={64} {...again} />
            <DrawButton name="tenBtn2" kind="yes" width={270} x={370} {...again} />
          </component>
          <DrawCard name="tenBigShowItem" size={2.3} {...stage} />
        </component>
        <component name="oneLotteryNode" {...growing} touchThrough>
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
