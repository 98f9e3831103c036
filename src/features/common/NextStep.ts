import { engineTimer } from "../../engine";

/** Milliseconds without a tap after which a finger means what it sees. */
const pause = 500;

/**
 * What a button would do next. When that changes under a finger that goes on tapping, the finger still means what the
 * button said before: it must not pay for something that nobody has read.
 */
export class NextStep {
  private step: string | null = null;
  private isNew = false;
  private since = 0;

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
    this.since = engineTimer.currTimer;
  }

  /** For each tap: whether it means the step that the button shows. */
  Take(): boolean {
    if (this.isNew && engineTimer.currTimer < this.since + pause) {
      this.Uncover();
      return false;
    }
    this.isNew = false;
    return true;
  }
}
