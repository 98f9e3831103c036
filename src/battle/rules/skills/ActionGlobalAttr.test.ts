import { expect, test } from "vitest";
import { ID } from "../../../shared/battle";
import { smallBattle } from "../fixture";

type Values = Partial<Record<keyof typeof ID, number>>;

const cases: [
  what: string,
  before: Values,
  change: [ID, rate: number, add: number],
  after: Values,
  told: ID[],
][] = [
  [
    "a raised maximum raises its value",
    { HP: 400, HPMax: 1000 },
    [ID.HPMax, 0, 1500],
    { HP: 900 },
    [ID.HPMax],
  ],
  [
    "a lowered one takes no more than there is",
    { HP: 400, HPMax: 1000 },
    [ID.HPMax, 0, 300],
    { HP: 0 },
    [ID.HPMax],
  ],
  ["no value exceeds its maximum", { HP: 400, HPMax: 1000 }, [ID.HP, 1, 5000], { HP: 1000 }, [ID.HP]],
  ["no change, no word", { HP: 1000, HPMax: 1000 }, [ID.HP, 1, 5000], { HP: 1000 }, []],
  ["moves end at 0", { Step: 0 }, [ID.Step, 1, -1], { Step: 0 }, []],
  [
    "a charge stays below full",
    { MixSkillExpMax: 100 },
    [ID.MixSkillExp, 1, 100],
    { MixSkillExp: 99 },
    [ID.MixSkillExp],
  ],
  [
    "and below a lowered maximum",
    { MixSkillExp: 80, MixSkillExpMax: 100 },
    [ID.MixSkillExpMax, 0, 50],
    { MixSkillExp: 49 },
    [ID.MixSkillExpMax],
  ],
  ["rates multiply", { DamageRate: 10000 }, [ID.DamageRate, 2, 0], { DamageRate: 20000 }, [ID.DamageRate]],
];

test.each(cases)("%s", (_, before, [id, rate, add], after, expected) => {
  const { attr } = smallBattle({ attr: before });
  const told: ID[] = [];
  attr.GlobalAttr.on((changed) => told.push(changed));
  attr.updateParam(id, rate, add);
  expect(attr).toMatchObject(after);
  expect(told).toEqual(expected);
  for (const name of Object.keys(after) as (keyof typeof ID)[])
    if (expected.length > 0) expect(attr.lastValue[ID[name]]).toBe(before[name] ?? 0);
});
