import { Entity, type EntityPicture } from "../monsters/Entity";
import type { Battle } from "../types";
import { HeroInfo } from "./HeroInfo";

/** What a cell tells its picture. */
export interface HeroPicture extends EntityPicture {
  /** The cell has a new middle. */
  place(): void;
  show(key: number): void;
  /** The piece comes from another cell. */
  tweenFrom(column: number, row: number, duration: number, delay: number): void;
  playScale(): void;
  /** A bug is in its range: it stands above the others. */
  setAttacking(attacking: boolean): void;
  destroy(): void;
}

/** Attribute slots of a fighting hero, in ten-thousandths. */
export enum HeroAttr {
  AtkSpeedEx = 1,
  DamageEx,
  AttackEx,
  CritChance,
  CritRate,
  BossDmg,
}
const attrDefault = [0, 0, 0, 0, 0, 0, 0];

/** A cell and its fighter. uid: the cell; -1 casts toy skills. */
export class Hero extends Entity<HeroPicture> {
  /** As shown; the rest of the battle reads these. -1: the piece has left. */
  key = 0;
  type = 0;
  stage = 0;
  power = 0;
  job = 0;
  nextAtkTime = 0;
  atkReverse = false;
  maskReverse = 0;
  protected override readonly attrDefault = attrDefault;
  #data: HeroInfo;
  #fightState: 0 | 1 | 2 = 0;
  #stageEffect: string | undefined;

  constructor(
    readonly battle: Battle,
    cell: number,
    readonly column: number,
    readonly row: number,
  ) {
    super();
    this.place(cell);
    this.#data = new HeroInfo(battle.info);
  }

  /** Sets the cell's index and middle, which change with the board's size. */
  place(cell: number): void {
    const { grid } = this.battle;
    this.uid = cell;
    this.x = (this.column + 0.5 - grid.column / 2) * grid.size;
    this.y = (grid.row / 2 - this.row - 0.5) * grid.size;
    this.view?.place();
  }

  get data(): HeroInfo {
    return this.#data;
  }

  /** Pieces move from cell to cell by their records; the cell then shows what it has been given. */
  set data(data: HeroInfo) {
    this.#data = data;
    if (data.removed) this.key = this.type = this.stage = -1;
    else if (data.key !== this.key) {
      this.key = data.key;
      this.type = data.type;
      this.stage = data.stage;
      this.battle.board.LayoutKey[this.uid] = data.key;
      this.battle.later(this, this.update);
    }
  }

  /** Shows what its record has become. */
  refresh(): void {
    this.data = this.#data;
  }

  /** The job of the piece outside fights; 0 of coins and boxes. */
  get tempJobMask(): number {
    return 1 << this.#jobOf(this.type);
  }

  get fightState(): 0 | 1 | 2 {
    return this.#fightState;
  }

  /** 0 idle, 1 in the fight, 2 a bug is in its range. */
  setFightState(state: 0 | 1 | 2): void {
    const before = this.#fightState;
    if (state === before) return;
    this.#fightState = state;
    if (state === 2 || before === 2) this.view?.setAttacking(state === 2);
    if (state !== 0 && before !== 0) return;
    if (state === 0) this.#leaveFight();
    else this.#enterFight();
  }

  playScale(): void {
    this.view?.playScale();
  }

  update(): void {
    const { data } = this;
    if (data.removed) {
      this.key = this.type = this.stage = -1;
      return;
    }
    this.view?.show(data.key);
    this.battle.attacks.Preload(data.key);
    const top = this.battle.info.StageEffect[0];
    if (top && data.isMax && data.type > 0) this.playEffect(top);
    else if (top) this.removeEffect(top);
    if (data.effect === this.#stageEffect) return;
    if (this.#stageEffect) this.removeEffect(this.#stageEffect);
    if (data.effect) this.playEffect(data.effect);
    this.#stageEffect = data.effect;
  }

  destroy(): void {
    this.setFightState(0);
    this.view?.destroy();
    this.view = null;
  }

  #enterFight(): void {
    this.resetAttr();
    this.nextAtkTime = 0;
    const { Power, StageAtkRate } = this.battle.info;
    this.power = Power[this.type] * StageAtkRate[this.stage] || 0;
    this.job = this.#jobOf(this.type);
    this.jobMask = 1 << this.job;
  }

  #leaveFight(): void {
    this.power = this.job = this.jobMask = 0;
    for (const [id, buff] of this.buff) {
      this.buff.delete(id);
      buff.removeEffect(this);
      buff.recycle();
    }
    this.attr.length = 0;
  }

  #jobOf(type: number): number {
    return type > 0 ? (this.battle.env.tables.heroConfig[type]?.job ?? 0) : 0;
  }
}
