import { engineTimer } from "../../engine";

/** Milliseconds in which a second tap is taken for a part of the first: 400, and the length of a slow phone's frame. */
const quick = 450;
/** Milliseconds in which nobody has read a button. `TapGuard` may swallow a tap of them. */
const usualUnread = 700;

/**
 * What a button would do next. When that changes under a finger that goes on tapping, the finger still means what the
 * button said before: until it has rested it pays for nothing new.
 */
export class NextStep {
  private step: string | null = null;
  private isNew = false;
  private restUntil = 0;

  constructor(private readonly unread = usualUnread) {}

  Show(step: string): void {
    if (this.step !== null && step !== this.step) this.Change();
    this.step = step;
  }

  Change(): void {
    this.isNew = true;
    this.Uncover();
  }

  /** The player sees the button, again if a window lay over it. */
  Uncover(): void {
    this.restUntil = engineTimer.currTimer + this.unread;
  }

  /** For each tap: whether it means the step that the button shows. */
  Take(): boolean {
    const { currTimer } = engineTimer;
    if (this.isNew && currTimer < this.restUntil) {
      this.restUntil = Math.max(this.restUntil, currTimer + quick);
      return false;
    }
    this.isNew = false;
    return true;
  }
}
