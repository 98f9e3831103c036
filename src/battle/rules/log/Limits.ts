import type { ActionBuffAttr } from "../attacks/ActionBuffAttr";
import type { ActionBuffDamage } from "../attacks/ActionBuffDamage";
import type { ActionCast } from "../attacks/ActionCast";
import { HeroAttr } from "../board/Hero";
import { MonsterAttr } from "../monsters/Monster";
import { entrances } from "../monsters/positions";
import type { Battle, Hero, Monster } from "../types";

/** Opcodes. */
export const Kind = {
  ...{ modify: 2, judge: 3, buffDamage: 4, buffAttr: 5, delay: 6, cast: 7, area: 8, toggle: 9 },
  ...{ buffRefresh: 10, trigger: 20, summon: 21, heroUpgrade: 98 },
} as const;

const evenOnes = (count: number) => Array.from({ length: count }, (_, index) => index * 2);
/** Parameters that name skills which may run in turn. */
const References: Partial<Record<number, readonly number[]>> = {
  [Kind.judge]: [0, 1],
  [Kind.delay]: evenOnes(8),
  [Kind.cast]: [9, 10, 11, 12],
  [Kind.area]: [0],
  [Kind.toggle]: evenOnes(8),
};

/** Fights run at most so many times faster than the clock. */
const TopSpeed = 3;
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
  /** Attacks by hero type. */
  readonly #attacks = new Map<number, number>();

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
    if (kind === Kind.trigger) for (let i = 0; i < param.length; i += 8) this.#findBugSkills(param[i]);
    else if (kind === Kind.summon) {
      for (let i = 2; i < param.length; i += 4) this.#summoned.add(param[i]);
      this.#summons += MaxSummons;
    } else if (!isKnown) for (const index of References[kind] ?? []) this.#findBugSkills(param[index] ?? 0);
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
    const type = Math.floor(id / 1_000_000);
    if (this.battle.attacks.Main[type]?.castID === id)
      this.#attacks.set(type, (this.#attacks.get(type) ?? 0) + 1);
    return true;
  }

  #findReach(): Set<number> {
    const { actions, attacks, env } = this.battle;
    const reach = new Set<number>();
    const add = (id: number) => {
      if (!id || reach.has(id)) return;
      reach.add(id);
      const action = actions.Get(id);
      for (const index of References[env.tables.skillBaseCnf.typeMap[id]] ?? []) add(action.value(index));
    };
    for (const main of Object.values(attacks.Main)) add(main.castID);
    for (const id of actions.ExtraMap.toySkill) add(id);
    for (const action of Object.values(actions.List)) if (action.period && action.enable) add(action.id);
    this.#sumBuffs();
    return reach;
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
    const { attr, attacks, actions, env } = this.battle;
    const isCast = env.tables.skillBaseCnf.typeMap[id] === Kind.cast;
    const buff = isCast ? null : (actions.Get(id) as ActionBuffDamage);
    if (buff && buff._rate < 0) return Math.ceil((monster.hpMax * -buff._rate) / 10000);
    const rate = buff ? buff._rate * Math.max(1, buff._max) : this.#rateOf(id);
    const main = attacks.Main[hero.type];
    const buffs = this.#heroBuffs;
    const of = (slot: HeroAttr) => buffs[slot] ?? 0;
    const attack = attr.AtkRate + (main?.atkEx ?? 0) + of(HeroAttr.AttackEx);
    const extra =
      attr.DamageRate +
      (main ? main.dmgEx + main.sysDmg : 0) +
      of(HeroAttr.DamageEx) +
      of(HeroAttr.BossDmg) +
      (this.#monsterBuffs[MonsterAttr.DamageEx] ?? 0);
    const crit = attr.CritRate + (main ? main.critRate + main.sysCritRate : 0) + of(HeroAttr.CritRate);
    const resistant = monster.config.resistant?.[hero.job] || 1;
    const factor = (attack * rate * extra * Math.max(10000, crit)) / 1e16;
    return Math.ceil(hero.power * factor * resistant * 1.000001);
  }

  #rateOf(id: number): number {
    const { actions, env } = this.battle;
    const { rate } = actions.Get(id) as ActionCast;
    return rate >= 0 ? rate : Math.max(0, ...(env.tables.skillCnf[-rate]?.param ?? []));
  }

  // Time

  /** Milliseconds that the fight has taken at least. */
  get time(): number {
    const { attacks, play, data, scene, board } = this.battle;
    const list = play.ChapterCfg[data.day]?.monster ?? [];
    let time = 0;
    if (this.isComplete) for (let at = 0; list[at + 4]; at += 4) time += list[at + 3] * 1000;
    for (const [type, count] of this.#attacks) {
      const fighters = board.List.filter((hero) => hero.type === type && hero.stage > 1).length;
      const speed = attacks.attackSpeed(type, null) + (this.#heroBuffs[HeroAttr.AtkSpeedEx] ?? 0);
      const main = attacks.Main[type];
      const interval = main.atkInterval / (speed + main.atkSpeedEx);
      time = Math.max(time, (count / Math.max(1, fighters) - 1) * interval);
    }
    return scene.fightMonsterDelay + time / TopSpeed;
  }
}
