import { engineTimer } from "../engine";

/** Milliseconds in which nobody can have read what has come. A window springs open in as many. */
const unread = 500;

/** Of something new under a finger: until it is over, a tap was meant for what lay there before. */
export class Unread {
  private until = 0;

  begin(time = unread): void {
    this.until = engineTimer.exactTime + time;
  }

  get isOver(): boolean {
    return engineTimer.exactTime >= this.until;
  }
}
