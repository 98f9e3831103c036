import type { Action, Context } from "../types";
import { ActionValue } from "./ActionBase";
import { everyNth } from "./kinds";

/** What a toggle does with a skill. All but `Off` also switch it on. */
enum State {
  Off = 0,
  On = 1,
  Run = 2,
  RunForStrongest = 3,
  RunInFight = 4,
  RunForStrongestInFight = 5,
  Use = 6,
}

/** [skill, state, ...]: switches skills on and off, and may run them at once. */
export class ActionToggle extends ActionValue {
  static readonly Runs = everyNth(2);

  override execute(data: Context | null): void {
    const { actions, log } = this.battle;
    const { Deal } = log;
    for (let i = 0; i < this.param.length; i += 2) {
      const id = this.param[i];
      const state = this.value(i + 1);
      const target = actions.Get(id);
      target.enable = state !== State.Off;
      actions.BackupMap.add(id);
      this.#run(target, state, data);
      if (state === State.Use) actions.count(id);
    }
    if (log.Deal === Deal) log.CacheAction(this.id);
  }

  #run(target: Action, state: State, data: Context | null): void {
    const { Fighting } = this.battle.days;
    if (state === State.Run || (state === State.RunInFight && Fighting)) target.executeFrom(data, this.id);
    else if (state === State.Use && !target.period) target.executeFrom(data, this.id);
    else if (state === State.RunForStrongest || (state === State.RunForStrongestInFight && Fighting))
      this.#runForStrongest(target, data);
  }

  #runForStrongest(target: Action, data: Context | null): void {
    const { attacks, periods } = this.battle;
    const hero = attacks.MaxHero[target.heroType];
    if (!hero) return;
    const context = periods.Make(hero, data?.monster ?? null);
    target.executeFrom(context, this.id);
    context.recycle();
  }
}
