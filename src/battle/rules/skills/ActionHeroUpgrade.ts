import { BackupType } from "../../../shared/battle";
import type { Context, Hero, Numbers } from "../types";
import { Fields } from "./ActionBase";

/** What is raised. */
enum Range {
  Board = 0,
  /** The stage at which new pieces come. */
  Refill = 1,
  /** The highest stage. */
  Cap = 2,
}

/** Raises heroes: those on the board, all of a type or some by chance, new ones, or how far they can rise. */
export class ActionHeroUpgrade extends Fields("_pos", "_matchStage", "_addStage", "_range") {
  override execute(_data: Context | null): void {
    const { battle, _pos, _range } = this;
    const { days, log } = battle;
    const type = this.#type;
    const changes: number[] = [];
    if (_pos < 0) {
      if (!days.Fighting) this.#raiseRandom(changes);
    } else if (type !== undefined) {
      if (_range === Range.Refill) this.#raiseRefill(type);
      else if (_range === Range.Cap) this.#raiseCap(type);
      else if (!days.Fighting) for (const hero of this.#candidates(type)) this.#raise(hero, changes);
    }
    log.CacheAction(this.id, ...changes);
    if (changes.length > 0) battle.board.tweenLater();
  }

  /** For the card: the stage that it shows x 256 + how many on the board it would raise. */
  countData(): number {
    const type = this._pos < 0 ? this.heroType : this._range === Range.Board ? this.#type : 0;
    if (!type) return 0;
    return (this._matchStage > 0 ? this._matchStage : 1) * 256 + this.#candidates(type).length;
  }

  /** Undefined: nobody stands at that place. */
  get #type(): number | undefined {
    return this.heroType || this.battle.info.Pos[this._pos];
  }

  #matches(stage: number): boolean {
    const match = this._matchStage;
    return match === 0 || (match > 0 ? stage === match : (-match & (1 << stage)) !== 0);
  }

  /** Stages that one of this stage rises by. */
  #resultStage(stage: number): number {
    return this._addStage >= 0 ? this._addStage : Math.max(1, -this._addStage - stage);
  }

  #raiseRefill(type: number): void {
    const { InitStage, MaxStage } = this.battle.info;
    this.#raiseTable(InitStage, type, MaxStage[type], BackupType.HeroInitStage);
  }

  #raiseCap(type: number): void {
    const { battle } = this;
    const { MaxStage } = battle.info;
    this.#raiseTable(MaxStage, type, MaxStage[-type], BackupType.HeroMaxStage);
    // Who stood at the top shone there.
    for (const hero of battle.board.List) battle.later(hero, hero.update);
  }

  #raiseTable(stages: Numbers, type: number, cap: number, section: BackupType): void {
    const stage = stages[type];
    if (!this.#matches(stage)) return;
    stages[type] = Math.min(cap, stage + this.#resultStage(stage));
    this.battle.save.Serialize(section);
    this.battle.save.Save();
  }

  /** Without a type heroes of all, but no coins. */
  #candidates(type?: number): Hero[] {
    return this.battle.board.List.filter(({ data }) => {
      if (data.removed || data.isMax || !this.#matches(data.stage)) return false;
      return type === undefined ? data.type > 0 : data.type === type;
    });
  }

  #raise(hero: Hero, changes: number[]): void {
    this.battle.board.change(hero, this.#resultStage(hero.data.stage), -1, changes);
  }

  /** First those who can rise in full; if they are too few, the lowest of the others. */
  #raiseRandom(changes: number[]): void {
    const { MaxStage } = this.battle.info;
    const inFull: Hero[] = [];
    const rest = new Map<number, Hero[]>();
    for (const hero of this.#candidates(this.heroType || undefined)) {
      const { stage, type } = hero.data;
      if (stage + this.#resultStage(stage) <= MaxStage[type]) inFull.push(hero);
      else rest.set(stage, [...(rest.get(stage) ?? []), hero]);
    }
    if (inFull.length === 0) return;
    let wanted = -this._pos - this.#raiseSome(inFull, -this._pos, changes);
    for (const stage of [...rest.keys()].sort((a, b) => a - b)) {
      if (wanted === 0) return;
      wanted -= this.#raiseSome(rest.get(stage)!, wanted, changes);
    }
  }

  /** All of them in their order, or `count` by chance. Answers how many. */
  #raiseSome(heroes: Hero[], count: number, changes: number[]): number {
    const drawn = this.battle.chance.draw(heroes, count);
    for (const hero of drawn) this.#raise(hero, changes);
    return drawn.length;
  }
}
