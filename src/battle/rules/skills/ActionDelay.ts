import type { Battle, Context } from "../types";
import { ActionValue } from "./ActionBase";
import { everyNth } from "./kinds";

/** What a delayed run remembers: hero and bug by number, since they may be gone or others by then. */
interface Delayed {
  /** The chain that was running, with the delay as its last source. */
  chain: number[];
  target: number;
  /** Cell of the hero; -1 casts the toys' skills. */
  hero: number | null;
  monster: number | null;
}

/** [skill, seconds of battle time, ...]: runs each skill when its time has come. */
export class ActionDelay extends ActionValue {
  static readonly Runs = everyNth(2);

  override execute(data: Context | null): void {
    const { actions, speed } = this.battle;
    for (let i = 0; i < this.param.length; i += 2) {
      const target = this.param[i];
      const seconds = this.value(i + 1);
      if (seconds > 0) {
        const delayed: Delayed = {
          chain: [...actions.Stack, this.id],
          target,
          hero: data?.hero?.uid ?? null,
          monster: data?.monster?.uid ?? null,
        };
        speed.once(seconds * 1000, actions, OnDelay, [this.battle, delayed], false);
      } else actions.Execute(target, data, this.id);
    }
  }
}

/** The time has come: for the hero that stands in the cell now, and the monster if it is still there. */
export function OnDelay({ actions, periods, board, monsters, days }: Battle, delayed: Delayed): void {
  const monster = delayed.monster === null ? undefined : monsters.Get(delayed.monster);
  if (delayed.monster !== null && !monster && days.Fighting) return;
  const hero = delayed.hero === null ? undefined : board.List[delayed.hero];
  const data = hero || monster ? periods.Make(hero ?? null, monster ?? null) : null;
  const { Stack } = actions;
  Stack.length = 0;
  Stack.push(...delayed.chain);
  actions.Execute(delayed.target, data);
  data?.recycle();
}
