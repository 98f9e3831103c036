import { Events } from "../core/events";
import { Node2D, type Point } from "./node";
import { Pointers } from "./pointer";

/** The root of everything shown. Signals resize, focus, key-down (preview) and every pointer event. */
export class Stage extends Node2D {
  readonly designWidth = 750;
  readonly designHeight = 1334;
  readonly pointers = new Pointers(this);
  mouseX = 0;
  mouseY = 0;
  /** Milliseconds between the last two presses, as the page tells them: exact, however long frames are. */
  pause = Number.POSITIVE_INFINITY;
  #clientRatio = 750 / 1334;
  #isFocused = true;

  constructor() {
    super();
    this.name = "stage";
    this.view.enableRenderGroup();
    this.enterAsRoot();
    this.fit(this.designWidth, this.designHeight);
  }

  /** Width by height of the page's part that the game fills. */
  get clientRatio(): number {
    return this.#clientRatio;
  }

  get isFocused(): boolean {
    return this.#isFocused;
  }

  setFocused(focused: boolean): void {
    if (focused === this.#isFocused) return;
    this.#isFocused = focused;
    this.event(Events.Focus, focused);
  }

  /** The design size always fits; the side with room to spare grows. */
  fit(clientWidth: number, clientHeight: number): void {
    const ratio = clientWidth / clientHeight;
    this.#clientRatio = ratio;
    if (ratio > this.designWidth / this.designHeight) this.size(this.designHeight * ratio, this.designHeight);
    else this.size(this.designWidth, this.designWidth / ratio);
  }
}

export const stage = new Stage();

/** A stage without a renderer: frames are stepped by hand. Later calls give a new size. */
export function startHeadless(width = stage.designWidth, height = stage.designHeight): void {
  stage.fit(width, height);
}

/** A press, move or release at a stage point, as a finger would. */
export function touch(type: "down" | "move" | "up" | "cancel", point: Point, touchId = 0): void {
  stage.mouseX = point.x;
  stage.mouseY = point.y;
  if (type === "up") stage.pointers.up(touchId, point.x, point.y, false);
  else stage.pointers[type](touchId, point.x, point.y);
}

/** Press and release. */
export function tap(point: Point): void {
  touch("down", point);
  touch("up", point);
}
