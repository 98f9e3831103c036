import { barePower } from "../../content/tables/battle/fields";
import { dealBoard } from "../../server/features/battle/board";
import type { Game } from "../../src/battle/rules/Bot";
import { StartSkills } from "../../src/battle/rules/loadout";
import type { Battle } from "../../src/battle/rules/types";
import { FightState, ID, PlayType } from "../../src/shared/battle";
import { draws } from "../../src/shared/chance";
import { starters } from "../../src/shared/starters";
import type { Tables } from "../../src/shared/tables";

/** All that a battle reads. */
export interface Content {
  tables: Tables;
  num: readonly number[];
}

export interface Choice {
  seed: number;
  /** Floor or round in other modes. */
  chapter?: number;
  mode?: PlayType;
  /** Of each hero. */
  power?: number;
  heroes?: readonly number[];
  frame?: number;
  think?: number;
  revive?: number;
  careful?: boolean;
  straight?: boolean;
  /** Attributes that the battle begins with in place of its mode's. */
  attr?: Partial<Record<ID, number>>;
}

/** What a chapter asks of heroes who bring nothing else. */
export const asked = (chapter: number): number => Math.round(barePower(chapter));

/** The same seed plays the same game. */
export const chance = (seed: number): (() => number) => draws(Math.floor(seed * 15838 + 1) % 2147483647);

/** A battle as the server would begin it. */
export function makeGame({ tables, num }: Content, choice: Choice): Game {
  const { seed, chapter = 1, mode = PlayType.Mainline, heroes = starters, attr: own = {}, ...rest } = choice;
  const { power = asked(chapter), ...pace } = rest;
  const choose = chance(seed);
  const attr = tables.skillCnf[tables.skillBaseCnf.globalAttr + mode].param!;
  const columns = attr[ID.Column];
  const rows = attr[ID.Row];
  const { weightCoin } = mode === PlayType.Mainline ? tables.heroGlobalConfig : tables.dungeonConfig[mode];
  const deal = () => dealBoard({ columns, rows, heroes, coins: weightCoin, stage: 1, random: choose });
  const stands = Array.from({ length: columns * rows }, (_, cell) =>
    heroes[cell] ? 100 * heroes[cell] + 2 : 0,
  );
  return {
    tables,
    num,
    deal,
    choose,
    random: chance(seed + 0.5),
    ...pace,
    start: {
      data: {
        uid: 1,
        playType: mode,
        chapter,
        newPlay: -1,
        state: FightState.Reset,
        randomIndex: (seed * 7919) % num.length,
      },
      heroMap: mode === PlayType.SuspensionTower ? stands : deal(),
      globalAttr: attr.map((value, id) => own[id as ID] ?? value),
      sysAttr: [],
      hero: heroes.filter(Boolean).map((id) => ({ id, power, level: 1 })),
      actionExtra: {
        mixSkill: [],
        toySkill: [],
        toyPower: 0,
        display: {},
        refEquip: {},
        initSkill: new StartSkills(tables),
      },
      record: 0,
      factor: 10000,
      bless: [],
    },
  };
}

/** What the fights of a battle have come to: wherever it is played, these agree to the last point of damage. */
export const figuresOf = ({ attr, data, actions, HeroDamage }: Battle) => ({
  day: data.day,
  level: data.level,
  exp: data.exp,
  wall: attr.HP,
  shield: attr.Shield,
  charges: [...actions.MixSkillRemain, ...actions.ToySkillRemain],
  damage: { ...HeroDamage },
});
