import { ActionHeroData } from "../skills/ActionHeroData";
import { ActionHeroUpgrade } from "../skills/ActionHeroUpgrade";
import { Chance } from "../skills/Chance";
import type { Action, Hero } from "../types";
import { Entry, isOfSkill, tailOf } from "./entries";
import type { Replay } from "./Replay";

/** What a skill did stands in the next upload: both must be read together. */
export class Incomplete extends Error {}

/**
 * Chance as a log tells it. The skill's own rules do the rest: where no chance leads to what was told, they come to
 * other pieces than the log.
 */
export class ToldChance extends Chance {
  /** By cell, in the order in which they were drawn: what stands there afterwards. */
  keys = new Map<number, number>();

  constructor(readonly replay: Replay) {
    super(() => 0.5);
    const { actions } = replay.battle;
    const get = actions.Get;
    actions.Get = (id) => this.#guide(get.call(actions, id));
    for (const action of Object.values(actions.List)) this.#guide(action);
  }

  /** Which pieces a skill changes may be chance: the log tells it. */
  #guide(action: Action): Action {
    const isGuided = action instanceof ActionHeroData || action instanceof ActionHeroUpgrade;
    if (!isGuided || Object.hasOwn(action, "execute")) return action;
    action.execute = (data) => {
      try {
        if (!this.replay.battle.days.Fighting && !this.#readPieces(action)) return;
        Object.getPrototypeOf(action).execute.call(action, data);
      } catch (error) {
        this.replay.failure = error as Error;
      }
    };
    return action;
  }

  /** False: there was nothing to change. */
  #readPieces(action: Action): boolean {
    const { told } = this.replay;
    while (told.own.length > 0 && told.next) told.match();
    // What the commander plays is told in one go.
    if (!told.next && told.last?.[0] !== Entry.Commander) throw new Incomplete();
    const [skill, ...changes] = told.next && isOfSkill(told.next) ? tailOf(told.next) : [];
    const isTold = skill === action.id;
    const pairs = isTold
      ? changes.flatMap((cell, i) => (i % 2 ? [] : [[cell, changes[i + 1]] as const]))
      : [];
    this.keys = new Map(action instanceof ActionHeroData ? pairs.reverse() : pairs);
    return isTold || !(action instanceof ActionHeroData && action.canMiss);
  }

  override draw<T extends Hero | Hero[]>(items: T[], count: number): T[] {
    if (count >= items.length) return items;
    const order = [...this.keys.keys()];
    const at = (item: T) => {
      const places = [item].flat().map(({ uid }) => order.indexOf(uid));
      return Math.min(...places.map((place) => (place < 0 ? order.length : place)));
    };
    return items.sort((a, b) => at(a) - at(b)).slice(0, count);
  }

  override type(types: readonly number[]): number {
    const [key = 0] = this.keys.values();
    const type = Math.floor(key / 100);
    return types.includes(type) ? type : types[0];
  }

  override rise({ uid, data }: Hero, weights: readonly number[]): number {
    const rise = ((this.keys.get(uid) ?? 0) % 100) - data.stage;
    return weights[rise - 1] > 0 ? rise : 1;
  }
}
