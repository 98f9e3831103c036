import type { Battle, Hero, Monster } from "../types";
import { Damage } from "./damage";
import type { ColliderFields } from "./prefab";

/** Of a cast that no hero made. */
export const NoHero = 65535;

/** What a shot tells its picture, which reads the place by itself. */
export interface ColliderPicture {
  remove(): void;
}

/**
 * What a cast sends out. It lives for a span of battle time, hits the bugs that it touches and ends after so many hits.
 * By itself it stands still. A rotation of 0 points up, positive ones turn anticlockwise.
 */
export class SkillCollider {
  x = 0;
  y = 0;
  rotation = 0;
  scale = 1;
  /** At which its picture plays. */
  playbackRate = 1;
  view: ColliderPicture | null = null;
  /** The chain of skills that it belongs to. */
  verifyUid = 0;
  skillID = 0;
  beforeHit = 0;
  afterHit = 0;
  readonly enableRotate: boolean;
  /** Uids of the bugs that it touches. */
  readonly inside: number[] = [];
  /** How far it flew, and by how much it turned to the left, since the last look for bugs. */
  moved = 0;
  turned = 0;
  /** On its way out: it goes when everybody has moved. */
  leaving = false;
  gone = true;
  protected heroID = NoHero;
  protected hitMax = 0;
  protected hitCount = 0;
  /** Battle time of the cast, or of the present stretch. */
  tickStart = 0;
  protected tickEnd = 0;
  #rates: number | readonly number[] = 0;
  /** Battle time from which a bug may be hit again; under minus its uid once it has left. */
  readonly #hitCD = new Map<number, number>();
  #waits = false;
  #off = false;

  constructor(
    readonly battle: Battle,
    readonly address: string,
    readonly fields: ColliderFields,
    /** Where it waits for its next cast. */
    readonly pool: SkillCollider[],
  ) {
    this.enableRotate = fields.enableRotate ?? this.turns;
  }

  /** Kinds that move turn unless their layout says otherwise. */
  protected get turns(): boolean {
    return false;
  }

  /** Whether it meets bugs now. */
  get touches(): boolean {
    return !this.gone && !this.#waits && !this.#off && this.fields.shape !== undefined;
  }

  protected get hero(): Hero | null {
    return this.heroID === NoHero ? null : (this.battle.board.List[this.heroID] ?? null);
  }

  /** `rates`: of every hit, or of the first, second ..., the last for all further ones. */
  setData(
    heroID: number,
    rates: number | readonly number[],
    hitMax: number,
    speed: number,
    end: number,
    _extra: number[] | null,
  ): void {
    this.heroID = heroID;
    this.hitMax = hitMax;
    this.hitCount = 0;
    this.#rates = rates;
    this.tickStart = this.battle.speed.currTimer;
    this.tickEnd = this.tickStart + end / speed;
    this.moved = this.turned = 0;
  }

  /** The shot joins the fight. */
  enable(): void {
    this.gone = false;
    this.leaving = false;
    this.#waits = (this.fields.collideDelay ?? 0) > 0;
    this.#off = false;
  }

  onFrame(now: number): void {
    if (this.gone || this.leaving) return;
    if (now >= this.tickEnd) {
      this.update(this.tickEnd - this.tickStart);
      this.leaving = true;
      return;
    }
    const elapsed = now - this.tickStart;
    const { cd = 0, collideDelay = 0, collideDuration = 0 } = this.fields;
    if (this.#waits) this.#waits = elapsed < collideDelay;
    else if (!this.#off && collideDuration > 0 && elapsed >= collideDelay + collideDuration)
      this.#switchOff();
    this.update(elapsed);
    if (cd > 0) this.#hitAgain(now);
  }

  /** Motion. */
  protected update(_elapsed: number): void {}

  #hitAgain(now: number): void {
    for (const [uid, time] of this.#hitCD) {
      if (time > now) continue;
      const monster = uid > 0 ? this.battle.monsters.Get(uid) : undefined;
      if (monster?.alive) this.hit(monster, now);
      else this.#hitCD.delete(uid);
      if (this.gone || this.#off) return;
    }
  }

  onTriggerExit(uid: number): void {
    const time = this.#hitCD.get(uid);
    if (time === undefined) return;
    this.#hitCD.delete(uid);
    this.#hitCD.set(-uid, time);
  }

  onTriggerEnter(monster: Monster, now: number): void {
    if (!monster.alive) return;
    const { uid } = monster;
    if ((this.#hitCD.get(uid) ?? this.#hitCD.get(-uid) ?? 0) > now) return;
    this.hit(monster, now);
  }

  /** Whatever fails in a hit, it counts: nobody is hit by the same shot in every frame. */
  protected hit(monster: Monster, now: number): void {
    try {
      this.#strike(monster);
    } catch (error) {
      this.battle.actions.failed(this.skillID, error);
    }
    this.hitCount++;
    if (this.hitCount >= this.hitMax) {
      if (this.fields.collideDuration) this.#switchOff();
      else this.remove();
    } else if (this.fields.cd && monster.alive) this.#hitCD.set(monster.uid, now + this.fields.cd);
  }

  #strike(monster: Monster): void {
    const { battle, skillID, beforeHit, afterHit, verifyUid } = this;
    const { actions } = battle;
    actions.Stack[0] = verifyUid;
    actions.Stack.length = actions.Stack.base;
    const { hero } = this;
    const context = beforeHit || afterHit ? battle.periods.Make(hero, monster) : null;
    if (beforeHit) actions.Execute(beforeHit, context, skillID);
    if (hero) {
      const rate =
        typeof this.#rates === "number"
          ? this.#rates
          : (this.#rates[Math.min(this.hitCount, this.#rates.length - 1)] ?? 0);
      Damage(battle, monster, hero, hero.power, rate, skillID, verifyUid, this.hitEffect, true);
    }
    if (afterHit) actions.Execute(afterHit, context, skillID);
    context?.recycle();
  }

  protected get hitEffect(): string | undefined {
    return this.fields.damageEffect;
  }

  /** The shot lives on without meeting anybody. */
  #switchOff(): void {
    this.#off = true;
    this.inside.length = 0;
    this.#hitCD.clear();
  }

  remove(): void {
    if (this.gone) return;
    this.gone = true;
    this.inside.length = 0;
    this.#hitCD.clear();
    this.view?.remove();
    this.view = null;
  }
}
