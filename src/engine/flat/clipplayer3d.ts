import type { Clip, Curve } from "../../shared/clip";
import type { Node2D } from "../display/node";
import { Component, scriptById } from "../scene/component";

interface Binding {
  owner: Record<string, number>;
  property: string;
  /** The value that a file or code gave it. */
  own: number;
  /** How an additive clip joins it. */
  multiplies: boolean;
}

const factors = ["scaleX", "scaleY", "alpha"];

/** Plays a clip over its node, the nodes below and their scripts. Starts anew whenever the node becomes active. */
export class AnimationClipPlayer3D extends Component {
  clip: Clip | null = null;
  /** The clip's values join those of the file; else they take their place. */
  additive = false;
  /** Milliseconds of the scene's clock for a second of the clip. */
  #rate = 1000;
  #time = 0;
  #shown = -1;
  readonly #cursors: number[] = [];
  readonly #values: number[] = [];
  /** Null where a curve finds nothing. */
  #bindings: (Binding | null)[] = [];

  override onAwake(): void {
    const curves = this.clip?.curves ?? [];
    this.#bindings = curves.map((curve) => bind(this.owner, curve));
    for (let i = 0; i < curves.length; i++) this.#cursors.push(-1);
  }

  override onEnable(): void {
    this.replay();
  }

  replay(): void {
    this.#time = 0;
    this.#shown = -1;
  }

  playbackRate(rate: number): void {
    if (rate !== 0) this.#rate = 1000 / rate;
  }

  override onUpdate(): void {
    const { clip } = this;
    if (!clip || this.#shown >= clip.duration) return;
    this.#time += this.owner.timer.delta / this.#rate;
    if (clip.loop) this.#time %= clip.duration;
    this.#time = Math.min(this.#time, clip.duration);
    this.#shown = this.#time;
    clip.evaluate(this.#time, this.#cursors, this.#values);
    for (let i = 0; i < this.#bindings.length; i++) {
      const binding = this.#bindings[i];
      if (binding) write(binding, this.#values[i], this.additive);
    }
  }
}

function write({ owner, property, own, multiplies }: Binding, value: number, additive: boolean): void {
  const whole = !additive ? value : multiplies ? own * value : own + value;
  if (owner[property] !== whole) owner[property] = whole;
}

function bind(root: Node2D, { path = [], component, property }: Curve): Binding | null {
  let node: Node2D | null = root;
  for (const name of path) node = node?.getChildByName(name) ?? null;
  const type = component ? scriptById(component) : null;
  const found: object | null | undefined = type ? node?.getComponent(type) : node;
  const owner = found as Record<string, number> | null | undefined;
  if (!owner || typeof owner[property] !== "number") {
    console.warn("特效丢失属性", [...path, component, property].join("."), root.prefabUrl);
    return null;
  }
  return { owner, property, own: owner[property], multiplies: factors.includes(property) };
}
