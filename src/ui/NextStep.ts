import { stage } from "../engine";
import { Unread } from "./Unread";

/** Milliseconds in which a second tap is taken for a part of the first. */
const quick = 450;

/**
 * What a button would do next. When that changes under a finger that goes on tapping, the finger still means what the
 * button said before: until it has rested it pays for nothing new.
 */
export class NextStep extends Unread {
  private step: string | null = null;
  private isNew = false;

  override begin(time?: number): void {
    super.begin(time);
    this.isNew = true;
  }

  Show(step: string): void {
    if (this.step !== null && step !== this.step) this.begin();
    this.step = step;
  }

  /** For each tap: whether it means the step that the button shows. */
  Accepts(): boolean {
    if (this.isNew && !(this.isOver && stage.pause >= quick)) this.begin(quick);
    else this.isNew = false;
    return !this.isNew;
  }
}
