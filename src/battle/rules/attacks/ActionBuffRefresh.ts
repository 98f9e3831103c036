import { Fields } from "../skills/ActionBase";
import type { Context } from "../types";

/** Buffs of one type begin anew. */
export class ActionBuffRefresh extends Fields("type", "target") {
  override execute(data: Context | null): void {
    this.battle.log.CacheAction(this.id);
    const holder = this.target === 1 ? data?.hero : data?.monster;
    for (const buff of holder?.buff.values() ?? []) if (buff.type === this.type) buff.resetTime();
  }
}
