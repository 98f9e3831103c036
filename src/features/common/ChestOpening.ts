import type { UiObject } from "../../engine";
import { MainSocket } from "../../net/MainSocket";
import { effectNumbers } from "../../shared/effectNumbers";
import { soundNumbers } from "../../shared/soundNumbers";
import { SoundMgr, SpineAnimMgr } from "../../ui";

/** A chest springs open at a tap; what it holds is asked for once it stands open. */
export class ChestOpening {
  private effect: number | undefined;
  private opened: (() => void) | null = null;
  /** The server has yet to deal with what was asked for. */
  private isAsked = false;

  /** No other tap opens the chest meanwhile. */
  get isOn(): boolean {
    return this.opened !== null || this.isAsked;
  }

  Play(holder: UiObject, opened: () => void, effect: number = effectNumbers.chestOpens): void {
    this.opened = opened;
    SoundMgr.PlaySound(soundNumbers.chestOpens);
    this.effect = SpineAnimMgr.PlaySpAnim(effect, holder.node, null, () => this.End());
    if (this.effect === undefined) this.End();
  }

  /** Also when something cuts it short, as when the chest is drawn anew: the player has asked for what is in it. */
  End(): void {
    const { opened } = this;
    SpineAnimMgr.RemoveSp(this.effect);
    this.effect = undefined;
    this.opened = null;
    this.isAsked = opened !== null;
    if (!opened) return;
    opened();
    MainSocket.Ins.whenDone(() => {
      this.isAsked = false;
    });
  }
}
