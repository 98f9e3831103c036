import { ActionValue } from "../skills/ActionBase";
import { everyNth } from "../skills/kinds";
import type { Context } from "../types";
import { MonsterAI } from "./MonsterAI";

/**
 * Gives a bug triggers, or takes them: [skill, count, kind, condition, -, delay in seconds, animation, -] each. Count 0:
 * without end; below 0: taken away.
 */
export class ActionMonsterTrigger extends ActionValue {
  static readonly Ver = 1;
  static readonly Runs = everyNth(8);

  override execute(data: Context | null): void {
    const monster = data?.monster;
    if (!monster?.alive) return;
    const { param } = this;
    for (let i = 0; i + 7 < param.length; i += 8) {
      const skill = param[i];
      const count = param[i + 1];
      const known = monster.ai.items.find((trigger) => trigger.skill === skill && !trigger.gone);
      if (known) {
        if (count < 0) known.recycle(monster);
        continue;
      }
      if (count < 0) continue;
      // Skills of bugs stay out of the log.
      this.battle.log.ActionKey[skill] = -1;
      const trigger = new MonsterAI();
      trigger.skill = skill;
      if (count > 0) trigger.count = count;
      trigger.kind = param[i + 2];
      trigger.condition = param[i + 3];
      trigger.delay = param[i + 5] * 1000;
      trigger.anim = param[i + 6];
      trigger.applyTo(monster);
    }
  }
}
