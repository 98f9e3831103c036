import type { Tables } from "../../src/shared/tables";
import type { EquipQualityRow } from "../../src/shared/tables/equipment";

/** Cost of the next quality: kind 1 takes the same item, kind 2 any piece of the part. */
type Cost = EquipQualityRow["consume"];

/** The colours of quality in rising order, each with its steps: what the next one costs, and the highest level. */
const colors: [consume: Cost, levelLimit: number][][] = [
  [[[2, 0, 2], 10]],
  [[[2, 1, 2], 20]],
  [[[1, 2, 2], 30]],
  [
    [[2, 3, 1], 40],
    [[2, 3, 2], 45],
    [[1, 5, 1], 50],
  ],
  [
    [[2, 3, 2], 60],
    [[2, 6, 1], 65],
    [[2, 6, 2], 70],
    [[1, 9, 1], 75],
  ],
  [
    [[2, 6, 2], 85],
    [[2, 10, 1], 90],
    [[2, 10, 1], 95],
    [[2, 10, 2], 100],
    [undefined, 110],
  ],
];

let quality = 0;
const rows = colors.flatMap((steps, color) => {
  const first = quality;
  return steps.map(([consume, levelLimit], step): [number, EquipQualityRow] => [
    quality++,
    {
      consume,
      levelLimit,
      qualityLimit: first,
      qualitySortBg: first,
      qualityTitle: color,
      qualityValue: step,
    },
  ]);
});

export default { equipQualityConfig: Object.fromEntries(rows) } satisfies Partial<Tables>;
