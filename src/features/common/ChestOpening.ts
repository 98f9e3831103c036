import type { UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { soundNumbers } from "../../shared/soundNumbers";
import { SoundMgr, SpineAnimMgr } from "../../ui";

/** A chest springs open at a tap; what it holds is asked for once it stands open. */
export class ChestOpening {
  private effect: number | undefined;
  private opened: (() => void) | null = null;

  get isOn(): boolean {
    return this.opened !== null;
  }

  Play(holder: UiObject, opened: () => void, effect: number = effectNumbers.chestOpens): void {
    this.opened = opened;
    SoundMgr.PlaySound(soundNumbers.chestOpens);
    this.effect = SpineAnimMgr.PlaySpAnim(effect, holder.node, null, () => this.End());
    if (this.effect === undefined) this.End();
  }

  /** Also when something cuts it short: the player has asked for what is in the chest. */
  End(): void {
    const { opened } = this;
    SpineAnimMgr.RemoveSp(this.effect);
    this.effect = undefined;
    this.opened = null;
    opened?.();
  }
}
