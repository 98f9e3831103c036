import type { Context, Hero } from "../types";
import { Fields } from "./ActionBase";

/** `addStage`: the stage at which the type is dealt. */
const RefillStage = -100;
/** `addStage` above it: a list skill of weights for 1, 2, 3 ... stages. */
const Weights = 10000;
/** `changePos`: any hero of the line-up. */
const AnyHero = -2;
/** `randomPos`: the place with most pieces. */
const MostPieces = -1;
/** `matchStage`: below the stage at which the type is dealt. */
const BelowRefill = 11;

/** Raises pieces of the board, gives them a stage, or makes them another hero's; which ones, its parameters narrow down. */
export class ActionHeroData extends Fields(
  "randomPos",
  "job",
  "addStage",
  "changePos",
  "randomNum",
  "range",
  "matchStage",
) {
  override execute(_data: Context | null): void {
    const { board, days, log } = this.battle;
    const changes: number[] = [];
    if (!days.Fighting) {
      const target = this.#targetType();
      const chosen = this.#choose(this.#byPlace(target));
      if (chosen.length === 0) return;
      const change = this.#changer(target);
      for (const hero of chosen.reverse()) change(hero, changes);
    }
    log.CacheAction(this.id, ...changes);
    if (changes.length > 0) board.tweenLater();
  }

  /** Chance can come to the one hero whose pieces alone could change: then none does, and the log says nothing. */
  get canMiss(): boolean {
    const { hero } = this.battle.start;
    return this.changePos === AnyHero && hero.some(({ id }) => this.#byPlace(id).length === 0);
  }

  /** What the pieces become; -1: they stay what they are. */
  #targetType(): number {
    const { info, start, chance } = this.battle;
    if (this.changePos >= 0) return info.Pos[this.changePos] ?? -1;
    return this.changePos === AnyHero ? chance.type(start.hero.map(({ id }) => id)) : -1;
  }

  /** Candidates in groups, one for each place of the line-up, as they first appear. */
  #byPlace(target: number): Hero[][] {
    const { env, info } = this.battle;
    const groups = new Map<number, Hero[]>();
    for (const hero of this.#cells()) {
      const { type, stage, removed, isMax } = hero.data;
      if (removed || !this.#matchesStage(type, stage)) continue;
      const job = type > 0 ? env.tables.heroConfig[type].job : 0;
      if (this.job >= 0 ? job !== this.job : !(-this.job & (1 << job))) continue;
      if (target < 0 ? isMax : type === target && this.addStage <= Weights) continue;
      const place = info.Pos[-type] ?? 0;
      const group = groups.get(place);
      if (group) group.push(hero);
      else groups.set(place, [hero]);
    }
    return [...groups.values()];
  }

  /** A row, a column or the whole board. */
  #cells(): Hero[] {
    const { board, grid } = this.battle;
    const at = this.range % 10;
    const along = Math.abs(Math.trunc(this.range / 10));
    if (along === 1) {
      const row = at < 0 ? grid.row - 1 + at : at;
      return board.List.filter((hero) => hero.row === row);
    }
    if (along === 2) {
      const column = at < 0 ? grid.column - 1 + at : at;
      return board.List.filter((hero) => hero.column === column);
    }
    return board.List;
  }

  #matchesStage(type: number, stage: number): boolean {
    const match = this.matchStage;
    if (match === 0) return true;
    if (match === BelowRefill) return stage < this.battle.info.InitStage[type];
    return match > 0 ? stage === match : (-match & (1 << stage)) !== 0;
  }

  #choose(groups: Hero[][]): Hero[] {
    const { chance } = this.battle;
    let kept = groups;
    if (this.randomPos === MostPieces) {
      const most = Math.max(0, ...groups.map((group) => group.length));
      kept = groups.filter((group) => group.length === most).slice(0, 1);
    } else if (this.randomPos > 0) kept = chance.draw(groups, this.randomPos);
    const all = kept.flat();
    if (this.randomNum <= 0 || this.randomNum >= all.length) return all;
    if (this.matchStage === 0) return chance.draw(all, this.randomNum);
    return this.#lowestFirst(all);
  }

  /** Whole stages from the lowest on; chance decides only in the last one. */
  #lowestFirst(all: Hero[]): Hero[] {
    const chosen: Hero[] = [];
    for (const stage of [...new Set(all.map(({ data }) => data.stage))].sort((a, b) => a - b)) {
      const group = all.filter(({ data }) => data.stage === stage);
      chosen.push(...this.battle.chance.draw(group, this.randomNum - chosen.length));
    }
    return chosen;
  }

  #changer(target: number): (hero: Hero, changes: number[]) => void {
    const { board, env, info, chance } = this.battle;
    if (this.addStage > Weights) {
      const weights = env.tables.skillCnf[this.addStage]?.param;
      return (hero, changes) => {
        if (weights) board.change(hero, chance.rise(hero, weights), target, changes);
      };
    }
    if (this.addStage !== RefillStage)
      return (hero, changes) => board.change(hero, this.addStage, target, changes);
    return (hero, changes) =>
      board.change(hero, -info.InitStage[target < 0 ? hero.data.type : target], target, changes);
  }
}
