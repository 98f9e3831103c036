import type { Node2D } from "../../engine";
import { SpineAnimMgr } from "../effects/SpineAnimMgr";

type Callback = (() => void) | null;

/** The skeletal effects of a list's children, by the child's id. */
export class ItemEffects {
  private readonly effects = new Map<number, (number | undefined)[]>();

  CreateSp(comId: number, effectId: number, parent: Node2D, loaded?: Callback, over?: Callback) {
    const insId = SpineAnimMgr.PlaySpAnim(effectId, parent, loaded, over);
    const present = this.effects.get(comId);
    if (present) present.push(insId);
    else this.effects.set(comId, [insId]);
    return insId;
  }

  /** Stays true when they have been removed one by one. */
  CheckIsCreateSp(comId: number): boolean {
    return this.effects.has(comId);
  }

  RemoveComSp(comId: number): void {
    for (const insId of this.effects.get(comId) ?? []) SpineAnimMgr.RemoveSp(insId);
    this.effects.delete(comId);
  }

  RemoveSingleSp(comId: number, insId: number | undefined): void {
    const present = this.effects.get(comId);
    const index = insId && present ? present.indexOf(insId) : -1;
    if (index < 0) return;
    SpineAnimMgr.RemoveSp(insId);
    present!.splice(index, 1);
  }

  Clear(): void {
    for (const comId of [...this.effects.keys()]) this.RemoveComSp(comId);
  }
}
