import { Events, engineTimer, type Point, type PointerEvent2D, stage } from "../../../engine";

/** Milliseconds in which a new choice hears nothing: the finger may still be busy on the board. */
const deafTime = 500;
/** Pixels after which a finger no longer taps. */
const farthest = 24;

/** Tells taps that choose from a finger that is still swiping. */
export class Tap {
  #from = Number.POSITIVE_INFINITY;
  #press: Point | null = null;
  #isSwipe = false;

  /** The choice has just opened. */
  open(): void {
    this.#from = engineTimer.currTimer + deafTime;
    this.#press = null;
    stage.on(Events.Down, this, this.#down);
    stage.on(Events.Move, this, this.#move);
  }

  close(): void {
    stage.off(Events.Down, this, this.#down);
    stage.off(Events.Move, this, this.#move);
  }

  /** Whether the click that has just come was meant. */
  get isMeant(): boolean {
    return this.#press !== null && !this.#isSwipe;
  }

  #down({ stageX, stageY }: PointerEvent2D): void {
    this.#press = engineTimer.currTimer < this.#from ? null : { x: stageX, y: stageY };
    this.#isSwipe = false;
  }

  #move({ stageX, stageY }: PointerEvent2D): void {
    const { x, y } = this.#press ?? { x: stageX, y: stageY };
    if (Math.hypot(stageX - x, stageY - y) > farthest) this.#isSwipe = true;
  }
}
