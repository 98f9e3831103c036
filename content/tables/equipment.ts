import { AttrID } from "../../src/shared/attributes";
import { MoneyType } from "../../src/shared/money";
import type { Tables } from "../../src/shared/tables";
import type { EquipQualityRow, EquipRow } from "../../src/shared/tables/equipment";
import items from "./items";
import { equipmentSkill, everybodysAttack } from "./skills/ids";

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

const attackPicture = 1;
/** The S class has so much more of everything. */
const best = 1.15;
const qualities = rows.map(([number]) => number);
const parts = [7, 8, 9, 10, 11, 12];

/** By quality: a percent for all heroes, or the part's next skill in battle. */
const gains = (part: number): EquipRow["qualityUp"] => [
  [2, everybodysAttack, [[AttrID.AtkRate, 100]]],
  [3, equipmentSkill(part, 1)],
  [5, everybodysAttack, [[AttrID.AtkRate, 100]]],
  [6, equipmentSkill(part, 2)],
  [8, everybodysAttack, [[AttrID.AtkRate, 100]]],
  [10, equipmentSkill(part, 3)],
  [11, everybodysAttack, [[AttrID.AtkRate, 100]]],
];

const pieces = Object.values(items.itemConfig).flatMap(({ id, type, sLevel }): [number, EquipRow][] => {
  if (!parts.includes(type)) return [];
  const attack = (first: number) =>
    qualities.map((step) => Math.round(first * 1.34 ** step * (sLevel ? best : 1)));
  return [
    [
      id,
      {
        attr: attack(28).map((value) => [attackPicture, value]),
        qualityUpAttr: attack(2.8),
        qualityUp: gains(type),
      },
    ],
  ];
});

const levels = Object.fromEntries(
  Array.from({ length: 109 }, (_, index) => [
    index + 1,
    { consume: [{ type: MoneyType.AWARD_GOLD, id: 0, count: Math.round(100 * 1.075 ** (index + 1)) }] },
  ]),
);

export default {
  equipQualityConfig: Object.fromEntries(rows),
  equipConfig: Object.fromEntries(pieces),
  equipLevelConfig: Object.fromEntries(parts.map((part) => [part, levels])),
  equipMappingConfig: Object.fromEntries(parts.map((part, index) => [30001 + index, { type: part }])),
} satisfies Partial<Tables>;
