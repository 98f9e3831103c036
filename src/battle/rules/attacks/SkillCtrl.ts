import { HeroAttr } from "../board/Hero";
import { type Battle, type Hero, type Hit, type Monster, Signal } from "../types";
import type { ActionMain } from "./ActionMain";
import type { BuffAttr } from "./BuffAttr";
import type { BuffDamage } from "./BuffDamage";
import { inWindow, Reach, run, setRange } from "./masks";
import { Shots } from "./Shots";

/** Half cells that the masks span: 16 cells around the board's middle, 14 above the board's bottom and two below. */
const Window = 32;

/** Buffs may slow a hero down to a tenth of the ordinary pace, never to a stop. */
const SlowestAttack = 1000;

/**
 * Who attacks now. Bugs and the reach of heroes are masks of half cells: a hero whose reach holds a bug and whose time
 * has come attacks. What its cast sends out lives here too.
 */
export class SkillCtrl {
  FightHero: Hero[] = [];
  /** The strongest fighter of each type. */
  readonly MaxHero: Record<number, Hero> = {};
  /** Main skills by hero type. */
  readonly Main: Record<number, ActionMain> = {};
  /** From the board's middle to where the masks begin, left and above. */
  OffsetX = 0;
  OffsetY = 0;
  readonly shots: Shots;
  /** Buffs that wait for their next use. */
  readonly freeBuffAttr: BuffAttr[] = [];
  readonly freeBuffDamage: BuffDamage[] = [];
  readonly flow = new Signal<Hit>();
  readonly StatsDamage = new Signal<number>();
  #maskOffsetX = 0;
  #maskOffsetY = 0;
  /** Rows with bugs by column, then columns with bugs by row. */
  readonly #monsterInGrid = new Int32Array(2 * Window);
  #allX = 0;
  #allY = 0;
  readonly #changeRange = new Set<number>();

  /** Battle time of the next cast, by skill and hero. */
  readonly #nextTime = new Map<number, number>();

  constructor(readonly battle: Battle) {
    this.shots = new Shots(battle);
  }

  awake(): void {
    this.battle.days.FightPrepare.on(() => this.start());
  }

  /** A fight is being prepared. */
  start(): void {
    const { column, row, size } = this.battle.grid;
    this.#maskOffsetX = 16 - column;
    this.#maskOffsetY = (14 - row) * 2;
    this.OffsetX = (size / 2) * (this.#maskOffsetX + column);
    this.OffsetY = (size / 2) * (this.#maskOffsetY + row);
    this.shots.start();
    this.setFightHero();
  }

  setFightHero(): void {
    const { battle, FightHero, MaxHero } = this;
    FightHero.length = 0;
    for (const type in MaxHero) delete MaxHero[type];
    for (const hero of battle.board.List) {
      const fights = hero.stage > 1 && hero.type > 0;
      hero.setFightState(fights ? 1 : 0);
      if (!fights) continue;
      FightHero.push(hero);
      this.ApplyRange(hero);
      const best = MaxHero[hero.type];
      if (!best || hero.stage > best.stage) MaxHero[hero.type] = hero;
    }
    battle.speed.frameLoop(1, this, this.onFrame);
  }

  end(): void {
    const { battle, FightHero, MaxHero } = this;
    battle.actions.Clear();
    for (const hero of FightHero) hero.setFightState(0);
    FightHero.length = 0;
    for (const type in MaxHero) delete MaxHero[type];
    battle.speed.clear(this, this.onFrame);
    this.#changeRange.clear();
    this.#nextTime.clear();
    this.shots.end();
  }

  ApplyRange(hero: Hero): void {
    const main = this.Main[hero.type];
    if (main) setRange(hero, main, this.#columnOf(hero), this.#rowOf(hero));
  }

  ChangeRange(heroType: number): void {
    this.#changeRange.add(heroType);
    this.battle.later(this, this.UpdateRange);
  }

  UpdateRange(): void {
    for (const hero of this.FightHero) if (this.#changeRange.has(hero.type)) this.ApplyRange(hero);
    this.#changeRange.clear();
  }

  onFrame(): void {
    const now = this.battle.speed.currTimer;
    this.#markMonsters();
    const { FightHero } = this;
    for (let i = 0; i < FightHero.length; i++) {
      const hero = FightHero[i];
      const main = this.Main[hero.type];
      hero.setFightState(main && this.#test(hero, main, now) ? 2 : 1);
    }
    this.shots.move(now);
  }

  /** Of a hero, in ten-thousandths; without one that of the whole battle. */
  attackSpeed(heroType: number, hero: Hero | null): number {
    const own = hero ? (this.Main[heroType]?.atkSpeedEx ?? 0) + (hero.attr[HeroAttr.AtkSpeedEx] ?? 0) : 0;
    return Math.max(SlowestAttack, this.battle.attr.AtkSpeed + own);
  }

  /** Takes a cast's cooldown; false while one runs. */
  coolDown(skill: number, hero: number, seconds: number): boolean {
    const key = skill * 65536 + (hero & 65535);
    const now = this.battle.speed.currTimer;
    if (now < (this.#nextTime.get(key) ?? 0)) return false;
    this.#nextTime.set(key, now + seconds * 1000);
    return true;
  }

  #columnOf = (hero: Hero) => 2 * hero.column + this.#maskOffsetX;
  #rowOf = (hero: Hero) => 2 * hero.row + this.#maskOffsetY;

  #markMonsters(): void {
    const grid = this.#monsterInGrid.fill(0);
    this.#allX = 0;
    this.#allY = 0;
    const { List } = this.battle.monsters;
    for (let i = List.length - 1; i >= 0; i--) if (!List[i].hidden) this.#markMonster(List[i], grid);
  }

  #markMonster(monster: Monster, grid: Int32Array): void {
    const { OffsetX, OffsetY } = this;
    const { x, y, halfSize } = monster;
    const half = this.battle.grid.size / 2;
    const left = inWindow((OffsetX + x - halfSize.x) / half);
    const right = inWindow((OffsetX + x + halfSize.x) / half);
    const top = inWindow((OffsetY - y - halfSize.y) / half);
    const bottom = inWindow((OffsetY - y + halfSize.y) / half);
    const maskX = run(left, right - left + 1);
    const maskY = run(top, bottom - top + 1);
    monster.maskX = maskX;
    monster.maskY = maskY;
    this.#allX |= maskX;
    this.#allY |= maskY;
    for (let column = left; column <= right; column++) grid[column] |= maskY;
    for (let row = Window + top; row <= Window + bottom; row++) grid[row] |= maskX;
  }

  /** Whether a bug is within reach; then a hero whose time has come attacks. */
  #test(hero: Hero, main: ActionMain, now: number): boolean {
    const ready = hero.nextAtkTime <= now;
    if (main.rangeType === Reach.Square) return this.#testSquare(hero, main, now, ready);
    const row = this.#inRows(this.#rowOf(hero));
    const column = this.#inColumns(this.#columnOf(hero));
    let seen = false;
    let reverse = 0;
    if (main.rangeType === Reach.Column) {
      seen = (column & hero.maskY) !== 0;
      reverse = column;
    } else if (main.rangeType === Reach.Row) {
      seen = (row & hero.maskX) !== 0;
      reverse = row;
    } else if (main.rangeType === Reach.Cross) {
      seen = (column & hero.maskY) !== 0 || (row & hero.maskX) !== 0;
      reverse = main.rangeP3 & 1 ? row : column;
    }
    if (seen && ready) main.cast(hero, now, reverse & hero.maskReverse);
    return seen;
  }

  #inRows = (row: number) => this.#monsterInGrid[Window + row] | this.#monsterInGrid[Window + row + 1];
  #inColumns = (column: number) => this.#monsterInGrid[column] | this.#monsterInGrid[column + 1];

  #testSquare(hero: Hero, main: ActionMain, now: number, ready: boolean): boolean {
    if (!(hero.maskY & this.#allY) || !(hero.maskX & this.#allX)) return false;
    const byRow = (main.rangeP3 & 1) !== 0;
    const range = byRow ? hero.maskX : hero.maskY;
    const back = ready ? hero.maskReverse & (byRow ? this.#allX : this.#allY) : 0;
    const middle = byRow ? this.#rowOf(hero) : this.#columnOf(hero);
    const base = byRow ? Window : 0;
    const first = base + Math.max(0, middle - main.rangeP1);
    const last = base + Math.min(Window - 1, middle + main.rangeP1 + 1);
    let seen = false;
    let reverse = 0;
    for (let i = first; i <= last && reverse === 0; i++) {
      const word = this.#monsterInGrid[i];
      reverse = word & back;
      if (word & range) seen = true;
      // Whoever could turn round looks for somebody behind it first.
      if (seen && back === 0) break;
    }
    if (seen && ready) main.cast(hero, now, reverse);
    return seen;
  }

  Preload(key: number): void {
    this.shots.Preload(key);
  }
}
