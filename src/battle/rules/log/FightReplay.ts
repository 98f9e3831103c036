import { BackupType } from "../../../shared/battle";
import { strike } from "../attacks/damage";
import { Monster } from "../monsters/Monster";
import { HeroBase } from "../skills/ActionBase";
import { Kind } from "../skills/kinds";
import type { Battle } from "../types";
import { Entry, isOfSkill, refuse, rootOf, sourcesOf, tailOf } from "./entries";
import { FightClock } from "./FightClock";
import { Limits } from "./Limits";

/** Fights run at most so many times faster than the clock. */
const TopSpeed = 3;

/** Repeats a fight in the server's battle. Nobody walks or shoots there: hits come from the log, what follows does not. */
export class FightReplay {
  readonly limits: Limits;
  readonly clock: FightClock;
  #toyChain = 0;
  /** The wall and its shield before what toys did last. */
  #wall: readonly [hp: number, shield: number];

  /** `own`: entries that the battle has written and the log has not told yet. */
  constructor(
    readonly battle: Battle,
    readonly own: number[][],
  ) {
    this.limits = new Limits(battle);
    this.clock = new FightClock(battle, this.limits);
    this.#wall = this.#wallNow;
  }

  /** Milliseconds that the fight has taken its player at least. */
  get time(): number {
    return this.battle.scene.fightMonsterDelay + this.clock.least / TopSpeed;
  }

  get #wallNow(): readonly [hp: number, shield: number] {
    const { HP, Shield } = this.battle.attr;
    return [HP, Shield];
  }

  /** What toys have given the wall while nothing else happened: after a revive, when all bugs are gone. */
  get repaired(): readonly [hp: number, shield: number] {
    const [hp, shield] = this.#wallNow;
    return [Math.max(0, hp - this.#wall[0]), Math.max(0, shield - this.#wall[1])];
  }

  /** True when the entry is dealt with; after all others the own battle writes the same. */
  take(told: readonly number[]): boolean {
    const [kind] = told;
    if (kind !== Entry.ToySkill) this.#wall = this.#wallNow;
    if (isOfSkill(told)) {
      this.#runSkill(told);
      return true;
    }
    if (kind === Entry.Spawn) this.#spawn(told);
    else if (kind === Entry.SkillHit || kind === Entry.BuffHit) this.#hit(told);
    else if (kind === Entry.WallHit) this.#reachWall(told);
    else refuse(told);
    return false;
  }

  #spawn(told: readonly number[]): void {
    const { battle } = this;
    const [, uid = 0, id = 0] = told;
    if (!this.limits.spawn(id) || !this.clock.spawn(uid, id)) refuse(told);
    const monster = new Monster(battle);
    monster.reset(uid, id, 1, 8, 0, 0, true);
    battle.monsters.List.push(monster);
  }

  #hit(told: readonly number[]): void {
    const { monsters, board } = this.battle;
    const isBuff = told[0] === Entry.BuffHit;
    const [chain, id, uid, cell, low, high = 0] = isBuff ? told.slice(1) : [told[1], ...told.slice(3)];
    const monster = monsters.Get(uid!);
    const hero = board.List[cell!];
    const damage = low! + high * 2 ** 31;
    if (!monster || !hero || !this.limits.hit(id!, hero, monster, damage)) refuse(told);
    if (!this.clock.meets(monster)) refuse(told);
    strike(this.battle, monster, hero, damage, false, isBuff ? -id! : id!, chain!);
  }

  #reachWall(told: readonly number[]): void {
    const monster = this.battle.monsters.Get(told[1]);
    if (!monster) refuse(told);
    monster.onTriggerEnter();
  }

  /** Skills that change numbers run here too; of the others only the hits count. */
  #runSkill(told: readonly number[]): void {
    const { limits } = this;
    const { actions, env } = this.battle;
    const { typeMap } = env.tables.skillBaseCnf;
    const [id, ...result] = tailOf(told);
    this.clock.hold(id);
    if (limits.bugSkills.has(id!)) return;
    if (told[0] === Entry.ToySkill && told[1] !== this.#toyChain) this.#spendToy(told);
    if (!limits.run(id!)) refuse(told);
    const heroType = Math.floor(id / HeroBase);
    // A skill that runs the attack once more takes no time.
    if (this.battle.attacks.Main[heroType]?.castID === id && told[2] === 1) this.clock.attack(heroType);
    for (const source of sourcesOf(told)) if (typeMap[source] === Kind.toggle) this.#toggle(source);
    const kind = typeMap[id!];
    if (kind === Kind.toggle) this.#toggle(id!);
    else if (kind === Kind.judge && result.length > 0) actions.Get(result[0]).enable = true;
    else if (kind === Kind.modify || kind === Kind.heroUpgrade) this.#change(id!, told);
  }

  #change(id: number, told: readonly number[]): void {
    this.battle.actions.Get(id).execute(null);
    const at = this.own.findIndex((entry) => isOfSkill(entry) && tailOf(entry)[0] === id);
    const written = this.own.splice(at, 1)[0];
    if (!written || String(tailOf(written)) !== String(tailOf(told))) refuse(told, written);
  }

  /** Each chain that a toy begins takes a charge. */
  #spendToy(told: readonly number[]): void {
    const { actions, charges, save } = this.battle;
    const slot = charges.skills("toy").indexOf(rootOf(told));
    if (!(actions.ToySkillRemain[slot] > 0)) refuse(told);
    actions.ToySkillRemain[slot]--;
    save.Serialize(BackupType.ToySkill);
    this.#toyChain = told[1];
  }

  #toggle(id: number): void {
    const { actions } = this.battle;
    const toggle = actions.Get(id);
    for (let i = 0; toggle.value(i); i += 2) actions.Get(toggle.value(i)).enable = toggle.value(i + 1) !== 0;
  }
}
