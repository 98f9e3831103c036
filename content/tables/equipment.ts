import { AttrID } from "../../src/shared/attributes";
import { MoneyType } from "../../src/shared/money";
import type { Tables } from "../../src/shared/tables";
import type { EquipQualityRow, EquipRow } from "../../src/shared/tables/equipment";
import items from "./items";
import { equipmentBonus, equipmentSkill } from "./skills/ids";
import { bonusValues } from "./skillsEquipment";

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
    [[2, 6, 2], 90],
    [[2, 6, 2], 95],
    [[2, 6, 2], 100],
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

type Gain = EquipRow["qualityUp"][number];
const bonus = (quality: number, attribute: AttrID): Gain => [
  quality,
  equipmentBonus(attribute),
  [[attribute, bonusValues[attribute]!]],
];

/** What each set is good at, from the first one up; the hundreds of a piece's number tell its set. */
const specialities = [AttrID.CommanderAtkRate, AttrID.DmgRate, AttrID.AtkSpeedRate, AttrID.CritRate];

/** By quality: a bonus for the heroes, or the part's next skill in battle. Each part hurries the heroes of one job. */
function gains(id: number, part: number): Gain[] {
  const speciality = specialities[Math.floor((id - 20000) / 100) - 1];
  return [
    bonus(2, AttrID.AtkRate),
    [3, equipmentSkill(part, 1)],
    bonus(5, speciality),
    [6, equipmentSkill(part, 2)],
    bonus(8, AttrID.AtkRate),
    [10, equipmentSkill(part, 3)],
    bonus(11, AttrID.AtkSpeedRate_Job_1 + part - parts[0]),
    bonus(13, speciality),
  ];
}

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
        qualityUp: gains(id, type),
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
