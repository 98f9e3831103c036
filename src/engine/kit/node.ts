import type { Container } from "pixi.js";
import { Events, type Fn, type Owner } from "../core/events";
import { Node2D } from "../display/node";
import type { UiObject } from "./object";

const taps = new Set<string>([
  Events.Down,
  Events.Move,
  Events.Up,
  Events.Click,
  Events.RollOver,
  Events.RollOut,
]);

/** The display node of a UI object. */
export class UiNode extends Node2D {
  declare uiObject: UiObject;
  /** Where children stand that move together, as the rows of a list do; to callers they are this node's own. */
  inner: Node2D | null = null;

  /** Pictures and texts let taps through to what lies below, until somebody wants theirs. */
  letsThrough = false;

  constructor(object: UiObject, view?: Container) {
    super(view);
    this.uiObject = object;
  }

  override on(type: string, owner: Owner, fn: Fn, args?: readonly unknown[]): void {
    this.#listenedTo(type);
    super.on(type, owner, fn, args);
  }

  override once(type: string, owner: Owner, fn: Fn, args?: readonly unknown[]): void {
    this.#listenedTo(type);
    super.once(type, owner, fn, args);
  }

  /** The object's own answer comes first, and stays when somebody removes all listeners. */
  override event(type: string, data?: unknown): void {
    this.uiObject.react(type, data);
    super.event(type, data);
  }

  override getChildByName(name: string): Node2D | null {
    return super.getChildByName(name) ?? this.inner?.getChildByName(name) ?? null;
  }

  protected override onResize(): void {
    this.uiObject.resized();
  }

  /** With a scene or prefab the node may go first; its object goes with it. */
  override destroy(): void {
    if (this.uiObject.disposed) super.destroy();
    else this.uiObject.dispose();
  }

  #listenedTo(type: string): void {
    if (this.letsThrough && taps.has(type)) this.hitMode = "box";
  }
}
