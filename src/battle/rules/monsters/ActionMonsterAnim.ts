import { Fields } from "../skills/ActionBase";
import type { Context } from "../types";

/** A bug plays an animation. */
export class ActionMonsterAnim extends Fields("anim", "loop") {
  override execute(data: Context | null): void {
    if (data?.monster?.alive) data.monster.playAnim(this.anim, this.loop);
  }
}
