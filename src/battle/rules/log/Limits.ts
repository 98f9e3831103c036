import type { ActionBuffAttr } from "../attacks/ActionBuffAttr";
import type { ActionBuffDamage } from "../attacks/ActionBuffDamage";
import type { ActionCast } from "../attacks/ActionCast";
import { critRateOf, damageOf } from "../attacks/damage";
import type { HeroAttr } from "../board/Hero";
import { entrances } from "../monsters/positions";
import { runs } from "../skills/classes";
import { Kind } from "../skills/kinds";
import type { Battle, Hero, Monster } from "../types";

/** A bug that calls others calls no more than these. */
const MaxSummons = 60;

/**
 * What cannot happen in a fight, though nobody walks or shoots here: which skills may run at all, how often and how hard
 * they hit, and which bugs come.
 */
export class Limits {
  /** Bugs of the day's waves, and how many of each must come before the day is won. */
  readonly #waves = new Map<number, { left: number; missing: number }>();
  #summons = 0;
  readonly #summoned = new Set<number>();
  /** Skills of the bugs that came: they change nobody but bugs. */
  readonly bugSkills = new Set<number>();
  /** Skills that attacks and moments can lead to; made anew when a card changes what follows what. */
  #reach: Set<number> | null = null;
  /** Highest sums of what buffs add, by slot. */
  #heroBuffs: number[] = [];
  #monsterBuffs: number[] = [];
  /** Hits that the casts so far still allow, by skill. */
  readonly #hits = new Map<number, number>();

  constructor(readonly battle: Battle) {
    const { play, data, env } = battle;
    const { monsterCnf, monsterBaseCnf } = env.tables;
    const list = play.ChapterCfg[data.day]?.monster ?? [];
    for (let at = 0; list[at]; at += 4) {
      const [id = 0, count = 0, set = 0] = list.slice(at, at + 3);
      const row = monsterCnf[id];
      if (!row) continue;
      const wave = this.#waves.get(id) ?? { left: 0, missing: 0 };
      wave.left += count;
      wave.missing += Math.min(count, entrances(row, set, monsterBaseCnf).length >> 1);
      this.#waves.set(id, wave);
    }
  }

  /** A card was picked: what it changes counts from now on. */
  renew(): void {
    this.#reach = null;
  }

  // Bugs

  spawn(id: number): boolean {
    const row = this.battle.env.tables.monsterCnf[id];
    if (!row) return false;
    const wave = this.#waves.get(id);
    if (wave && wave.left > 0) {
      wave.left--;
      wave.missing--;
    } else if (this.#summoned.has(id) && this.#summons > 0) this.#summons--;
    else return false;
    if (row.ai) this.#findBugSkills(row.ai);
    return true;
  }

  #findBugSkills(skill: number): void {
    const { skillCnf, skillBaseCnf } = this.battle.env.tables;
    if (!skillCnf[skill]) return;
    const isKnown = this.bugSkills.has(skill);
    this.bugSkills.add(skill);
    const kind = skillBaseCnf.typeMap[skill];
    const { param = [] } = skillCnf[skill];
    if (kind === Kind.summon) {
      for (let i = 2; i < param.length; i += 4) this.#summoned.add(param[i]);
      this.#summons += MaxSummons;
    } else if (!isKnown || kind === Kind.trigger)
      for (const index of runs(kind, param)) this.#findBugSkills(param[index] ?? 0);
  }

  /** Other bugs of the fight may call this kind. */
  isCalled(id: number): boolean {
    return this.#summoned.has(id);
  }

  /** All bugs of the day have come. */
  get isComplete(): boolean {
    return [...this.#waves.values()].every(({ missing }) => missing <= 0);
  }

  // Skills

  /** Whether it can run in this fight. */
  run(id: number): boolean {
    this.#reach ??= this.#findReach();
    if (!this.#reach.has(id)) return false;
    const hits = this.#hitsOf(id);
    if (hits > 0) this.#hits.set(id, (this.#hits.get(id) ?? 0) + hits);
    return true;
  }

  #findReach(): Set<number> {
    const { actions, attacks, env } = this.battle;
    const reach = new Set<number>();
    const add = (id: number) => {
      if (!id || reach.has(id)) return;
      reach.add(id);
      const action = actions.Get(id);
      const { skillCnf, skillBaseCnf } = env.tables;
      for (const index of runs(skillBaseCnf.typeMap[id], skillCnf[id]?.param)) add(action.value(index));
    };
    for (const main of Object.values(attacks.Main)) add(main.castID);
    for (const id of actions.ExtraMap.toySkill) add(id);
    for (const action of Object.values(actions.List)) if (action.period && action.enable) add(action.id);
    this.#sumBuffs();
    return reach;
  }

  /** The most that buffs can add to an attribute of a hero. */
  heroBuff(slot: HeroAttr): number {
    return this.#heroBuffs[slot] ?? 0;
  }

  #sumBuffs(): void {
    const { actions, env } = this.battle;
    this.#heroBuffs = [];
    this.#monsterBuffs = [];
    for (const [key, kind] of Object.entries(env.tables.skillBaseCnf.typeMap)) {
      const action = kind === Kind.buffAttr ? (actions.List[Number(key)] as ActionBuffAttr) : undefined;
      if (!action?._buff) continue;
      const { attr, target } = env.tables.buffCnf[action._buff];
      const sums = target === 1 ? this.#heroBuffs : this.#monsterBuffs;
      sums[attr] = (sums[attr] ?? 0) + Math.max(0, action._rate) * Math.max(1, action._max);
    }
  }

  #hitsOf(id: number): number {
    const { actions, env } = this.battle;
    const kind = env.tables.skillBaseCnf.typeMap[id];
    if (kind === Kind.cast) {
      const { hitMax, layout } = actions.Get(id) as ActionCast;
      const shots = layout ? (env.tables.skillCnf[layout]?.param?.length ?? 3) / 3 : 1;
      return hitMax * shots;
    }
    if (kind !== Kind.buffDamage) return 0;
    const { _duration, _interval } = actions.Get(id) as ActionBuffDamage;
    return _interval > 0 ? Math.max(1, Math.trunc(_duration / _interval)) : 1;
  }

  /** Whether a cast or a buff can have hurt the bug as much. */
  hit(id: number, hero: Hero, monster: Monster, damage: number): boolean {
    const left = (this.#hits.get(id) ?? 0) - 1;
    this.#hits.set(id, left);
    return left >= 0 && damage <= this.#mostDamage(id, hero, monster);
  }

  #mostDamage(id: number, hero: Hero, monster: Monster): number {
    const { battle } = this;
    const isCast = battle.env.tables.skillBaseCnf.typeMap[id] === Kind.cast;
    const buff = isCast ? null : (battle.actions.Get(id) as ActionBuffDamage);
    if (buff && buff._rate < 0) return Math.ceil((monster.hpMax * -buff._rate) / 10000);
    const rate = buff ? buff._rate * Math.max(1, buff._max) : this.#rateOf(id);
    const plain = damageOf(battle, monster, hero, hero.power, rate, this.#heroBuffs, this.#monsterBuffs);
    const crit = Math.max(10000, critRateOf(battle, hero, this.#heroBuffs)) / 10000;
    return Math.ceil(plain * crit * 1.000001);
  }

  #rateOf(id: number): number {
    const { actions, env } = this.battle;
    const { rate } = actions.Get(id) as ActionCast;
    return rate >= 0 ? rate : Math.max(0, ...(env.tables.skillCnf[-rate]?.param ?? []));
  }
}
