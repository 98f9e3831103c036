import { CommanderAnim, DamageStats, DamageStatsGroup } from "../../../shared/battle";
import { HeroAttr } from "../board/Hero";
import { Entry } from "../log/entries";
import { wide } from "../log/wide";
import { MonsterAttr } from "../monsters/Monster";
import type { Battle, Hero, Hit, Monster } from "../types";

/** The same record tells every hit. */
const told: Hit = { hero: null!, monster: null!, damage: 0, crit: false };

/** Only those who fight have attributes. */
const of = (slots: readonly number[], slot: number) => slots[slot] ?? 0;

/** The strength of a hit before chance. `slots`: attributes of the hero and the bug, or the most that buffs make of them. */
export function damageOf(
  { attr, attacks }: Battle,
  { config }: Monster,
  { type, job }: Hero,
  power: number,
  rate: number,
  heroSlots: readonly number[],
  monsterSlots: readonly number[],
): number {
  const main = attacks.Main[type];
  const attack = attr.AtkRate + (main?.atkEx ?? 0) + of(heroSlots, HeroAttr.AttackEx);
  const extra =
    attr.DamageRate +
    (main ? main.dmgEx + main.sysDmg : 0) +
    of(heroSlots, HeroAttr.DamageEx) +
    of(monsterSlots, MonsterAttr.DamageEx) +
    (config.type === DamageStats.Boss ? of(heroSlots, HeroAttr.BossDmg) : 0);
  // Rates multiply before they divide: whole rates of a whole power give a whole damage.
  return ((power * attack * rate) / 1e8) * (extra / 10000) * (config.resistant?.[job] || 1);
}

/** Of a critical hit, in ten-thousandths. */
export function critRateOf({ attr, attacks }: Battle, { type }: Hero, slots: readonly number[]): number {
  const main = attacks.Main[type];
  return attr.CritRate + (main ? main.critRate + main.sysCritRate : 0) + of(slots, HeroAttr.CritRate);
}

/**
 * One hit. `rate` is in ten-thousandths; `skillOrBuff` is a skill's id, or that of a buff's skill below 0. Whoever calls
 * looks at `alive` before it goes on.
 */
export function Damage(
  battle: Battle,
  monster: Monster,
  hero: Hero,
  power: number,
  rate: number,
  skillOrBuff: number,
  verifyUid: number,
  effect?: string,
  fix?: boolean,
  scale?: number,
): void {
  const { attr } = battle;
  if (!monster.alive || rate < 0 || attr.HP <= 0) return;
  let damage = damageOf(battle, monster, hero, power, rate, hero.attr, monster.attr);
  if (!(damage > 0)) return;
  const main = battle.attacks.Main[hero.type];
  const chance =
    attr.CritChance +
    (main ? main.critChance + main.sysCritChance : 0) +
    of(hero.attr, HeroAttr.CritChance) -
    (monster.config.uncrit ?? 0);
  const critRate = critRateOf(battle, hero, hero.attr);
  const { critChanceMax } = battle.env.tables.skillBaseCnf;
  const crit = chance > 0 && critRate > 0 && battle.random() < Math.min(chance, critChanceMax) / 10000;
  if (crit) damage *= critRate / 10000;
  strike(battle, monster, hero, Math.ceil(damage), crit, skillOrBuff, verifyUid, effect, fix, scale);
}

/** One hit of a buff. `rate` above 0 is a share of the power, below 0 of the bug's own hit points. */
export function BuffHit(
  battle: Battle,
  monster: Monster,
  hero: Hero,
  power: number,
  rate: number,
  buff: number,
  verifyUid: number,
  effect?: string,
  fix?: boolean,
  scale?: number,
): void {
  if (rate > 0) Damage(battle, monster, hero, power, rate, -buff, verifyUid, effect, fix, scale);
  else if (rate < 0 && monster.alive && battle.attr.HP > 0) {
    const damage = Math.ceil(Math.min(monster.hp, (monster.hpMax * -rate) / 10000));
    strike(battle, monster, hero, damage, false, -buff, verifyUid, effect, fix, scale);
  }
}

/** What every hit leaves behind: statistics, the flying number, its line in the log, and the bug's own part. */
export function strike(
  battle: Battle,
  monster: Monster,
  hero: Hero,
  damage: number,
  crit: boolean,
  skillOrBuff: number,
  verifyUid: number,
  effect?: string,
  fix?: boolean,
  scale?: number,
): void {
  const { attacks, HeroDamage } = battle;
  const { type } = monster.config;
  if (hero.type > 0) {
    const group = type * DamageStatsGroup;
    HeroDamage[group + hero.type] += damage;
    HeroDamage[hero.type] += damage;
    HeroDamage[group] += damage;
    HeroDamage[0] += damage;
    attacks.StatsDamage.send(hero.type);
  }
  told.hero = hero;
  told.monster = monster;
  told.damage = damage;
  told.crit = crit;
  attacks.flow.send(told);
  const isSkill = skillOrBuff > 0;
  if (isSkill)
    battle.log.Cache(Entry.SkillHit, verifyUid, 1, skillOrBuff, monster.uid, hero.uid, ...wide(damage));
  else battle.log.Cache(Entry.BuffHit, verifyUid, -skillOrBuff, monster.uid, hero.uid, ...wide(damage));
  monster.onceDamage(damage, isSkill ? skillOrBuff : 0, effect, fix, scale);
  if (type === DamageStats.Boss && !monster.alive) battle.playCommander.send(CommanderAnim.Cheer);
}
