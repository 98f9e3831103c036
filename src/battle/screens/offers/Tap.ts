import { Events, type Point, type PointerEvent2D, stage } from "../../../engine";
import { Unread } from "../../../ui/Unread";

/** Pixels after which a finger no longer taps. */
const farthest = 24;

/** Tells taps that choose from a finger that is still busy on the board. Begins whenever there is something to choose. */
export class Tap extends Unread {
  #press: Point | null = null;
  #isSwipe = false;

  open(): void {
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
    this.#press = this.isOver ? { x: stageX, y: stageY } : null;
    this.#isSwipe = false;
  }

  #move({ stageX, stageY }: PointerEvent2D): void {
    const { x, y } = this.#press ?? { x: stageX, y: stageY };
    if (Math.hypot(stageX - x, stageY - y) > farthest) this.#isSwipe = true;
  }
}
