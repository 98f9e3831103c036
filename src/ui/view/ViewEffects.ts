import { TimeMgr } from "../../base";
import type { Node2D } from "../../engine";
import { SpineAnimMgr } from "../effects/SpineAnimMgr";

type Callback = (() => void) | null;

interface Effect {
  insId: number;
  effectId: number;
  parent: Node2D;
  /** Made for an earlier opening, and not asked for since. */
  isFree: boolean;
}

/** The skeletal effects of a window. When it loads again, it gets those back that it has. */
export class ViewEffects {
  private effects: Effect[] = [];

  LoadAgain(): void {
    for (const effect of this.effects) effect.isFree = true;
  }

  /** Nothing when there is no such effect. `loaded` comes after this call. */
  Create(effectId: number, parent: Node2D, loaded: Callback, over: Callback): number | undefined {
    const present = this.effects.find(
      (effect) => effect.isFree && effect.effectId === effectId && effect.parent === parent,
    );
    if (present && SpineAnimMgr.GetSkeletonNode(present.insId)) {
      present.isFree = false;
      SpineAnimMgr.Replay(present.insId, 0, over);
      if (loaded) TimeMgr.frameOnce(1, this, loaded, null, false);
      return present.insId;
    }
    if (present) this.remove(present);
    const insId = SpineAnimMgr.PlaySpAnim(effectId, parent, loaded, over);
    if (insId) this.effects.push({ insId, effectId, parent, isFree: false });
    return insId;
  }

  Clear(): void {
    TimeMgr.clearAll(this);
    for (const { insId } of this.effects) SpineAnimMgr.RemoveSp(insId);
    this.effects = [];
  }

  /** One that has not arrived yet would still tell the earlier opening. */
  private remove(effect: Effect): void {
    SpineAnimMgr.RemoveSp(effect.insId);
    this.effects.splice(this.effects.indexOf(effect), 1);
  }
}
