import type { Context } from "../types";
import { ActionValue } from "./ActionBase";
import { at } from "./kinds";

/** [target, operator, parameter, value, operator, ...]: changes another skill's parameters. */
export class ActionModify extends ActionValue {
  static readonly Reads = at(0);

  override execute(_data: Context | null): void {
    const { actions, log } = this.battle;
    const target = actions.Get(this.value(0));
    const changes: number[] = [];
    for (let i = 1; i < this.param.length; i += 3) {
      const operator = this.param[i];
      const index = this.value(i + 1);
      const value = this.value(i + 2);
      if (operator === 0) target.updateParam(index, 0, value, this.id);
      else if (operator === 1) target.updateParam(index, 1, value, this.id);
      else if (operator === 2) target.updateParam(index, value, 0, this.id);
      else console.error(this.id, "未知操作类型", operator);
      changes.push(target.id, index, target.value(index));
    }
    log.CacheAction(this.id, ...changes);
  }
}
