import { ActionValue } from "../skills/ActionBase";
import type { Context } from "../types";

/** Where the groups begin in its parameters. */
const First = 2;

/**
 * Calls bugs around the one whose skill it is: [-, -, then monster, count, skill whose `param` holds the steps, delay in
 * seconds until the next group].
 */
export class ActionMonsterAdd extends ActionValue {
  override execute(data: Context | null): void {
    const owner = data?.monster;
    if (!owner) return;
    const { monsters, env } = this.battle;
    const { param } = this;
    let delay = 0;
    for (let i = First; i + 3 < param.length; i += 4) {
      const steps = env.tables.skillCnf[param[i + 2]]?.param ?? [];
      monsters.addCalling(owner.uid, param[i], param[i + 1], steps, delay, owner.x, owner.y);
      delay += param[i + 3];
    }
  }
}
