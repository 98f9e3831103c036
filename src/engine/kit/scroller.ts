import { engineTimer, now } from "../core/clock";
import { Events } from "../core/events";
import { hitNode } from "../display/hit";
import type { Node2D, Point, PointerEvent2D } from "../display/node";
import { stage } from "../display/stage";
import { ScrollAxis } from "./scroll";

/** A finger that moved less than this is still about to tap: 8 pixels of a small phone. */
const slack = 16;

/** Fingers that scroll already, whatever else lies under them. */
const scrolling = new Map<number, Scroller>();

const byView = new WeakMap<Node2D, Scroller>();

/** A wheel scrolls the list under the mouse, or the one around it when that has nothing to scroll this way. */
stage.on(Events.Wheel, byView, (byX: number, byY: number) => {
  let node = hitNode(stage, stage.mouseX, stage.mouseY);
  while (node && !byView.get(node)?.turn(byX, byY)) node = node.parent;
});

/** Moves the content of a view with the finger, lets it glide and brings it back within its ends. */
export class Scroller {
  readonly x = new ScrollAxis();
  readonly y = new ScrollAxis();
  /** By drag. */
  enabled = true;
  #touchId: number | null = null;
  #pressedAt: Point = { x: 0, y: 0 };
  #last: Point = { x: 0, y: 0 };

  constructor(
    private readonly view: Node2D,
    /** The position changed. */
    private readonly moved: () => void,
    /** Called when the view came to rest after a drag, a throw or an animated move. */
    private readonly rested: () => void,
  ) {
    byView.set(view, this);
  }

  set bounce(value: boolean) {
    this.x.bounce = value;
    this.y.bounce = value;
  }

  get bounce(): boolean {
    return this.y.bounce;
  }

  /** A finger came down on the view or on something in it. */
  press({ touchId, stageX, stageY }: PointerEvent2D): void {
    if (!this.enabled || this.#touchId !== null || scrolling.has(touchId)) return;
    if (this.x.max === 0 && this.y.max === 0) return;
    this.#touchId = touchId;
    this.#pressedAt = this.view.globalToLocal({ x: stageX, y: stageY });
    this.#last = this.#pressedAt;
    stage.on(Events.Move, this, this.#move);
    stage.on(Events.Up, this, this.#up);
    // A finger on a gliding list stops it, and does not tap what happens to pass.
    const caught = this.x.gliding || this.y.gliding;
    this.x.press(now());
    this.y.press(now());
    if (caught) this.#take(touchId);
  }

  /** By a wheel. False when there is nothing to scroll this way. */
  turn(byX: number, byY: number): boolean {
    const takes = (byX !== 0 && this.x.max > 0) || (byY !== 0 && this.y.max > 0);
    if (!this.enabled || !takes) return false;
    this.x.glideBy(byX);
    this.y.glideBy(byY);
    this.#run();
    return true;
  }

  glideTo(x: number, y: number): void {
    this.x.glideTo(x);
    this.y.glideTo(y);
    this.#run();
  }

  jumpTo(x: number, y: number): void {
    this.x.jump(x);
    this.y.jump(y);
    this.moved();
  }

  /** At once, within the ends; nobody is told. */
  stop(): void {
    this.#letGo();
    engineTimer.clear(this, this.#step);
    this.x.jump(this.x.position);
    this.y.jump(this.y.position);
  }

  #move(event: PointerEvent2D): void {
    if (event.touchId !== this.#touchId) return;
    const owner = scrolling.get(event.touchId);
    if (owner && owner !== this) {
      this.#letGo();
      return;
    }
    const at = this.view.globalToLocal({ x: event.stageX, y: event.stageY });
    if (!owner) {
      const alongX = Math.abs(at.x - this.#pressedAt.x);
      const alongY = Math.abs(at.y - this.#pressedAt.y);
      const wanted = alongX > alongY ? this.x : this.y;
      if (Math.max(alongX, alongY) < slack || wanted.max === 0) return;
      this.#take(event.touchId);
    } else {
      const time = now();
      if (this.x.max > 0) this.x.drag(at.x - this.#last.x, time);
      if (this.y.max > 0) this.y.drag(at.y - this.#last.y, time);
      this.moved();
    }
    this.#last = at;
  }

  #up(event: PointerEvent2D): void {
    if (event.touchId !== this.#touchId) return;
    const scrolled = scrolling.get(event.touchId) === this;
    this.#letGo();
    this.x.release(now());
    this.y.release(now());
    if (scrolled) this.#run();
  }

  #take(touchId: number): void {
    scrolling.set(touchId, this);
    stage.pointers.takeOver(touchId);
  }

  #letGo(): void {
    if (this.#touchId === null) return;
    if (scrolling.get(this.#touchId) === this) scrolling.delete(this.#touchId);
    this.#touchId = null;
    stage.off(Events.Move, this);
    stage.off(Events.Up, this);
  }

  #run(): void {
    engineTimer.frameLoop(1, this, this.#step);
  }

  #step(): void {
    if (this.#touchId !== null) return;
    this.x.step(engineTimer.delta);
    this.y.step(engineTimer.delta);
    this.moved();
    if (this.x.moving || this.y.moving) return;
    engineTimer.clear(this, this.#step);
    this.rested();
  }
}
