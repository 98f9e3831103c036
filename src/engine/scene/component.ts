import { destroyed } from "../core/destroyed";
import { FrameLoop } from "../core/frame";
import { guard } from "../core/guard";
import { type Walked, WalkList } from "../core/walk";
import type { Node2D } from "../display/node";

interface Running extends Walked {
  component: Component;
}

/** Enabled components of active nodes on the stage. */
const running = new WalkList<Running>();
const doomed: Component[] = [];

/**
 * A script on a node. Life: made, fields filled, onAfterDeserialize, onAwake, onEnable, onStart, updates, onDisable,
 * onDestroy. Every call has its own guard.
 */
export abstract class Component {
  readonly owner!: Node2D;
  #enabled = true;
  /** The node is active on the stage. */
  #live = false;
  #awake = false;
  #started = false;
  #destroyed = false;
  #running: Running | null = null;

  get enabled(): boolean {
    return this.#enabled;
  }
  set enabled(value: boolean) {
    this.#enabled = value;
    this.#update();
  }

  /** Enabled, on a node that is active on the stage. */
  get running(): boolean {
    return this.#running !== null;
  }

  get destroyed(): boolean {
    return this.#destroyed;
  }

  get [destroyed](): boolean {
    return this.#destroyed;
  }

  /** References are ready now. Only components that a file sets up hear of it. */
  onAfterDeserialize(): void {}
  /** Once, when the node is first active on the stage. */
  onAwake(): void {}
  onEnable(): void {}
  /** Once, before the first update. */
  onStart(): void {}
  onUpdate?(): void;
  onLateUpdate?(): void;
  onPreRender?(): void;
  onPostRender?(): void;
  onDisable(): void {}
  onDestroy(): void {}

  /** Leaves its node; `onDestroy` follows at the end of the frame. */
  destroy(): void {
    if (this.#destroyed) return;
    this.#destroyed = true;
    this.#update();
    this.owner?.dropComponent(this);
    doomed.push(this);
  }

  /** Called by the node that it joins. */
  attach(owner: Node2D): void {
    (this as { owner: Node2D }).owner = owner;
  }

  /** For its node: active on the stage, or no longer. */
  setLive(live: boolean): void {
    this.#live = live;
    if (live && !this.#awake) {
      this.#awake = true;
      guard(this, this.onAwake);
    }
    this.#update();
  }

  /** For the start pass. A start that fails is not tried again. */
  start(): void {
    if (this.#started) return;
    this.#started = true;
    guard(this, this.onStart);
  }

  get started(): boolean {
    return this.#started;
  }

  #update(): void {
    const run = this.#live && this.#enabled && !this.#destroyed;
    if (run === (this.#running !== null)) return;
    if (this.#running) {
      running.remove(this.#running);
      this.#running = null;
      guard(this, this.onDisable);
    } else {
      this.#running = { component: this, gone: false };
      running.add(this.#running);
      guard(this, this.onEnable);
    }
  }
}

type Pass = "onUpdate" | "onLateUpdate" | "onPreRender" | "onPostRender";

const start = ({ component }: Running) => component.start();
const call = ({ component }: Running, pass: Pass) => {
  const fn = component[pass];
  if (fn && component.started) guard(component, fn);
};

FrameLoop.add("start", running, () => running.walk(start, undefined));
FrameLoop.add("update", running, () => running.walk(call, "onUpdate"));
FrameLoop.add("lateUpdate", running, () => running.walk(call, "onLateUpdate"));
FrameLoop.add("preRender", running, () => running.walk(call, "onPreRender"));
FrameLoop.add("postRender", running, () => running.walk(call, "onPostRender"));
FrameLoop.add("destroy", doomed, () => {
  for (const component of doomed) guard(component, component.onDestroy);
  doomed.length = 0;
});

const scripts = new Map<string, new () => Component>();

/** Binds the id that files use to a class. */
export function registerScript(id: string, type: new () => Component): void {
  scripts.set(id, type);
}

export function scriptById(id: string): (new () => Component) | undefined {
  return scripts.get(id);
}
