import { Events } from "../core/events";
import { hitNode } from "./hit";
import type { Node2D, Point, PointerEvent2D } from "./node";
import type { Stage } from "./stage";

/** A finger that wandered less than this still taps what it pressed, even when that has shrunk or moved away. */
const tapSlack = 10;

class Pointing implements PointerEvent2D {
  currentTarget: Node2D;
  stopped = false;

  constructor(
    readonly type: string,
    readonly target: Node2D,
    readonly touchId: number,
    readonly stageX: number,
    readonly stageY: number,
  ) {
    this.currentTarget = target;
  }

  stopPropagation(): void {
    this.stopped = true;
  }
}

interface Finger {
  id: number;
  /** What it is over, from the node hit up to the stage. */
  over: Node2D[];
  /** What it pressed; null when it is up. */
  pressed: Node2D | null;
  pressedAt: Point;
}

/** Turns presses, moves and releases of fingers into events of the nodes under them. */
export class Pointers {
  readonly #fingers = new Map<number, Finger>();

  constructor(private readonly stage: Stage) {}

  down(id: number, x: number, y: number): void {
    const finger = this.#finger(id);
    const hit = this.#moveTo(finger, x, y);
    finger.pressed = hit;
    finger.pressedAt = { x, y };
    this.#bubble(new Pointing(Events.Down, hit, id, x, y));
  }

  move(id: number, x: number, y: number): void {
    const hit = this.#moveTo(this.#finger(id), x, y);
    this.#bubble(new Pointing(Events.Move, hit, id, x, y));
  }

  /** A mouse stays over what it was released on, a finger is gone. */
  up(id: number, x: number, y: number, stays: boolean): void {
    const finger = this.#finger(id);
    const hit = this.#moveTo(finger, x, y);
    const { pressed, pressedAt } = finger;
    finger.pressed = null;
    this.#release(pressed, hit, id, x, y);
    const still = Math.hypot(x - pressedAt.x, y - pressedAt.y) < tapSlack;
    if (pressed && (hit === pressed || (still && !covers(hit, pressed))) && this.#takesTaps(pressed)) {
      this.#bubble(new Pointing(Events.Click, pressed, id, x, y));
    }
    if (!stays) this.#gone(finger, x, y);
  }

  /** The system took the finger away: a release without a click. */
  cancel(id: number, x: number, y: number): void {
    const finger = this.#finger(id);
    const { pressed } = finger;
    finger.pressed = null;
    this.#release(pressed, this.stage, id, x, y);
    this.#gone(finger, x, y);
  }

  /** A drag began: what the finger pressed hears of a release, and gets no click. */
  takeOver(id: number): void {
    const finger = this.#fingers.get(id);
    if (!finger?.pressed) return;
    const { pressed } = finger;
    finger.pressed = null;
    this.#bubble(new Pointing(Events.Up, pressed, id, this.stage.mouseX, this.stage.mouseY), this.stage);
  }

  leave(id: number, x: number, y: number): void {
    const finger = this.#fingers.get(id);
    if (finger) this.#enter(finger, [], x, y);
    this.stage.event(Events.Leave, new Pointing(Events.Leave, this.stage, id, x, y));
  }

  /** The node may have gone or been switched off since it was pressed. */
  #takesTaps(node: Node2D): boolean {
    return node.displayed && pathOf(node).every(({ mouseEnabled, view }) => mouseEnabled && view.visible);
  }

  #finger(id: number): Finger {
    let finger = this.#fingers.get(id);
    if (!finger) {
      finger = { id, over: [], pressed: null, pressedAt: { x: 0, y: 0 } };
      this.#fingers.set(id, finger);
    }
    return finger;
  }

  #gone(finger: Finger, x: number, y: number): void {
    this.#enter(finger, [], x, y);
    this.#fingers.delete(finger.id);
  }

  #moveTo(finger: Finger, x: number, y: number): Node2D {
    const hit = hitNode(this.stage, x, y) ?? this.stage;
    if (hit !== finger.over[0]) this.#enter(finger, pathOf(hit), x, y);
    return hit;
  }

  #enter(finger: Finger, over: Node2D[], x: number, y: number): void {
    const before = finger.over;
    finger.over = over;
    for (const node of before) {
      if (!over.includes(node))
        node.event(Events.RollOut, new Pointing(Events.RollOut, node, finger.id, x, y));
    }
    for (const node of over) {
      if (!before.includes(node))
        node.event(Events.RollOver, new Pointing(Events.RollOver, node, finger.id, x, y));
    }
  }

  /** A release reaches what lies under it, what was pressed, and always the stage. */
  #release(pressed: Node2D | null, hit: Node2D, id: number, x: number, y: number): void {
    const told = this.#bubble(new Pointing(Events.Up, hit, id, x, y), this.stage);
    if (pressed && !told.includes(pressed))
      this.#bubble(new Pointing(Events.Up, pressed, id, x, y), this.stage, told);
    this.stage.event(Events.Up, new Pointing(Events.Up, hit, id, x, y));
  }

  /** From the target upwards, until somebody stops it or `end` is reached. Returns the nodes that were told. */
  #bubble(event: Pointing, end: Node2D | null = null, skip: readonly Node2D[] = []): Node2D[] {
    const told: Node2D[] = [];
    for (const node of pathOf(event.target)) {
      if (event.stopped || node === end) break;
      if (skip.includes(node)) continue;
      told.push(node);
      event.currentTarget = node;
      node.event(event.type, event);
    }
    return told;
  }
}

/** Whether one node lies in front of another that it is no part of. What has gone since it was pressed lies nowhere. */
function covers(front: Node2D, back: Node2D): boolean {
  const ways = [pathOf(front).reverse(), pathOf(back).reverse()] as const;
  const fork = ways[0].findIndex((node, index) => node !== ways[1][index]);
  const [own, other] = ways.map((way) => way[fork]);
  if (!own?.parent || !other) return false;
  return own.parent.getChildIndex(own) > own.parent.getChildIndex(other);
}

/** The node and all above it; taken before listeners change the tree. */
function pathOf(target: Node2D): Node2D[] {
  const path: Node2D[] = [];
  for (let node: Node2D | null = target; node; node = node.parent) path.push(node);
  return path;
}
