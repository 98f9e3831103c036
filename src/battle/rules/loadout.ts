import { FightState, type PlayType } from "../../shared/battle";
import type { Brought, BroughtHero } from "../../shared/brought";
import type { Tables } from "../../shared/tables";
import { Kind } from "./skills/kinds";
import type { BattleHero, BattleStart, ExtraMap, Numbers } from "./types";

/** Skills used as a battle starts: how often each, in the order of their first mention. */
export class StartSkills extends Map<number, number> {
  readonly #kinds: Numbers;

  constructor(tables: Pick<Tables, "skillBaseCnf">) {
    super();
    this.#kinds = tables.skillBaseCnf.typeMap;
  }

  /** Mere attacks, lists and attributes are no skills to use. */
  add(id: number, count = 1): void {
    const kind = this.#kinds[id] ?? Kind.main;
    if (kind === Kind.main || kind === Kind.value || kind === Kind.globalAttr) return;
    this.set(id, (this.get(id) ?? 0) + count);
  }
}

/** What the server tells of a new battle: message 85. */
export interface BattleInit {
  id: number;
  bId: number;
  /** The play type, and 1. */
  bType: number;
  isNew: number;
  randomIdx: number;
  attr: number[];
  board: number[];
  hero: { id: number; level: number; star: number; power?: number }[];
}

/** What a player brings into a battle: the page asks its models, the server the player's state. */
export interface Owned {
  /** Fight power of a hero. */
  power(hero: number): number;
  /** What the features bring, in the order of `BroughtBy`. */
  brought(heroes: readonly BroughtHero[]): Iterable<Brought>;
  /** The line-up, whose powers the toys add up. */
  lineUp: Iterable<number>;
  /** Sums by attribute, from 1. */
  sysAttr: number[];
  /** Chapter and day reached, as `progress` packs them. */
  record: number;
  /** Of the lost relic: HP of its bosses in ten-thousandths, and the blessings that are set. */
  factor: number;
  bless: boolean[];
}

export function loadout(tables: Tables, init: BattleInit, owned: Owned): BattleStart {
  const initSkill = new StartSkills(tables);
  const extra: Required<ExtraMap> = {
    refEquip: {},
    mixSkill: [],
    toySkill: [],
    toyPower: 0,
    display: {},
    initSkill,
  };
  const hero = init.hero.map(
    ({ id, level, power }): BattleHero => ({ id, level, power: power || owned.power(id) }),
  );
  for (const { skills = [], mixSkill = [], toySkill = [], display, refEquip } of owned.brought(init.hero)) {
    for (const [skill, count] of skills) initSkill.add(skill, count);
    extra.mixSkill.push(...mixSkill);
    extra.toySkill.push(...toySkill);
    Object.assign(extra.display, display);
    Object.assign(extra.refEquip, refEquip);
  }
  if (extra.toySkill.length > 0) for (const id of owned.lineUp) extra.toyPower += owned.power(id);
  return {
    data: {
      uid: init.bId,
      chapter: init.id,
      playType: (init.bType - 1) as PlayType,
      newPlay: init.isNew ? 0 : -1,
      state: FightState.Reset,
      randomIndex: init.randomIdx,
    },
    heroMap: init.board,
    globalAttr: init.attr,
    sysAttr: owned.sysAttr,
    hero,
    actionExtra: extra,
    record: owned.record,
    factor: owned.factor,
    bless: owned.bless,
  };
}
