/*
 * Lays out a fixed chart of which job beats which, with no state or handlers. Each circle becomes
 * one panel, and each pair in it one row: the stronger job's large sign on the left, an arrow
 * turned to point right, and the weaker job's smaller sign on the right.
 */
import { Body, Heading, Mask, Middle, Well } from "../../../ui/layout";

/**
 * The two panels fill the width evenly: 36 + 274 + 20 + 274 + 36 = 640.
 */
const width = 640;
const half = 274;
/**
 * A panel starts at 150 - 38 = 112 and is 3 * 108 + 30 = 354 high, so it ends at 466, above the
 * text at 494. A change of the row height has to keep that gap.
 */
const line = { height: 108, top: 150 };

/** Who beats whom: two circles of three jobs each. */
const circles = [
  [
    [2, 1],
    [1, 3],
    [3, 2],
  ],
  [
    [5, 4],
    [4, 6],
    [6, 5],
  ],
] as const;

/**
 * The job's number ends the image name, so job 2 gives jinrizhufu_icon_2.
 */
const sign = (job: number) => `jinrizhufu_icon_${job}`;

/** The chart of the jobs, a whole window. */
export const RestraintChart = () => (
  <component width={750} height={1334}>
    <Mask />
    <Middle width={width} height={640}>
      <image name="Bg" src="frame_window" left={0} right={0} top={0} bottom={0} />
      <Heading name="TitleTxt" text="谁怕谁" size={40} y={40} width={width} height={56} align="center" />
      {circles.map((pairs, side) => (
        <component
          x={36 + side * (half + 20)}
          y={line.top - 38}
          width={half}
          height={3 * line.height + 30}
          touchThrough
        >
          <Well width={half} height={3 * line.height + 30} />
          <component
            name={side === 0 ? "ArrowLeft" : "ArrowRight"}
            width={half}
            height={3 * line.height + 30}
            touchThrough
          >
            {pairs.map((_, index) => (
              <image
                src="arrow_up"
                x={half / 2 - 20}
                y={52 + index * line.height}
                width={40}
                height={34}
                pivotX={0.5}
                pivotY={0.5}
                rotation={90}
              />
            ))}
          </component>
          {pairs.map(([strong, weak], index) => (
            <>
              <image
                name={`att${strong}`}
                src={sign(strong)}
                x={24}
                y={22 + index * line.height}
                width={88}
                height={88}
              />
              <image
                name={`res${strong}`}
                src={sign(weak)}
                x={half - 104}
                y={30 + index * line.height}
                width={72}
                height={72}
              />
            </>
          ))}
        </component>
      ))}
      <Body
        name="ContentTxt"
        text="打怕自己的虫子，伤害多三成；打自己怕的，少两成。"
        size={26}
        x={50}
        y={494}
        width={width - 100}
        height={90}
        align="center"
      />
    </Middle>
  </component>
);
