import { engineTimer } from "../../engine";

/** Milliseconds in which a second tap is taken for a part of the first. */
const quick = 350;

/**
 * What a button would do next. When that changes under a finger that taps twice, the second tap still means what the
 * button said before: it must not pay for something that nobody has read.
 */
export class NextStep {
  private step: string | null = null;
  private since = Number.NEGATIVE_INFINITY;

  Show(step: string): void {
    if (this.step !== null && step !== this.step) this.since = engineTimer.currTimer;
    this.step = step;
  }

  get isNew(): boolean {
    return engineTimer.currTimer < this.since + quick;
  }
}
