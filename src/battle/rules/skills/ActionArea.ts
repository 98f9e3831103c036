import type { SkillRow } from "../../../shared/tables/skills";
import type { Context, Entity, Hero, Monster } from "../types";
import { Fields } from "./ActionBase";
import { ActionJudge } from "./ActionJudge";
import { type Search, Searches, Shape, sizesOf } from "./areas";
import { draw } from "./draw";
import { at } from "./kinds";

type Filter = (target: Entity) => boolean;

/** Finds heroes or bugs around a hero or a bug, and runs a skill on each, or once for each. */
export class ActionArea extends Fields(
  "skill",
  "rangeType",
  "rangeParam",
  "self",
  "target",
  "condition",
  "random",
) {
  static readonly Runs = at(0);

  #search!: Search;
  /** The hero or the bug of the context is in the middle. */
  #centerHero = false;
  #targetHero = false;
  /** For whom a judge tests. */
  #judged: Context | null = null;
  /** Taken while it is in use: what an area runs may run the area again. */
  #found: Entity[] | null = [];

  override init(row: SkillRow): void {
    super.init(row);
    this.#updateSearch();
  }

  override updateParam(index: number, rate: number, add: number): void {
    super.updateParam(index, rate, add);
    this.#updateSearch();
  }

  override execute(data: Context | null): void {
    const found = this.search(data, this.#found ?? []);
    this.#found = null;
    const skill = this.battle.actions.Get(this.skill);
    if (this.#counts) for (const _ of found) skill.executeFrom(data, this.id);
    else if (found.length > 0) {
      if (this.random > 0) draw(found, this.random, this.battle.random);
      const context = this.battle.periods.Make(null, null);
      for (const target of found) {
        context.hero = this.#targetHero ? (target as Hero) : (data?.hero ?? null);
        context.monster = this.#targetHero ? null : (target as Monster);
        // An earlier one may have taken it along.
        if (this.#targetHero || (target as Monster).alive) skill.executeFrom(context, this.id);
      }
      context.recycle();
    }
    found.length = 0;
    this.#found = found;
  }

  search(data: Context | null, found: Entity[]): Entity[] {
    const { battle } = this;
    const centre = (this.#centerHero ? data?.hero : data?.monster) ?? null;
    const find = Searches[this.#targetHero ? "heroes" : "bugs"][this.rangeType as Shape];
    this.#judged = battle.periods.Make(this.#targetHero ? null : (data?.hero ?? null), null);
    find?.(battle, this.#search, centre, found);
    this.#judged.recycle();
    this.#judged = null;
    return found;
  }

  /** The skill runs on the one in the middle. */
  get #counts(): boolean {
    return (this.self & 2) !== 0;
  }

  #updateSearch(): void {
    const { rangeType, rangeParam, target, random, battle } = this;
    this.#targetHero = (target & 1) !== 0;
    this.#centerHero = target === 1 || target === 2;
    if (!(rangeType in Shape)) console.error(`未知筛选方式 ${this.id}`);
    const [p1, p2] = sizesOf(rangeType, this.#targetHero, rangeParam, battle.grid.size);
    this.#search = {
      p1,
      p2,
      includeSelf: (target & 2) === 0 && (this.self & 1) !== 0,
      limitNum: this.#counts && random > 0 ? random : 65535,
      passes: this.#filter(),
    };
  }

  /** Below 0 a hero type, up to 31 a job, above it a judge. */
  #filter(): Filter {
    const { condition, battle } = this;
    if (condition >= 32) {
      const judge = battle.actions.Get(condition);
      if (judge instanceof ActionJudge) return (target) => this.#passesJudge(judge, target);
      console.error(this.id, "无效的筛选条件", condition);
      return () => false;
    }
    const jobMask = condition < 0 ? 0 : condition === 0 ? -1 : 1 << condition;
    if (!this.#targetHero) return ({ jobMask: jobs }) => (jobs & jobMask) !== 0;
    return (target) => {
      const { stage, type, jobMask: jobs, tempJobMask } = target as Hero;
      return stage > 1 && (((jobs || tempJobMask) & jobMask) !== 0 || type === -condition);
    };
  }

  #passesJudge(judge: ActionJudge, target: Entity): boolean {
    const data = this.#judged!;
    if (this.#targetHero) data.hero = target as Hero;
    else data.monster = target as Monster;
    return judge.compare(data);
  }
}
