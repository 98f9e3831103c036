import { engineTimer } from "../core/clock";
import { Events } from "../core/events";
import type { Node2D } from "../display/node";
import { Component } from "../scene/component";
import { ParticleSystem } from "./particles";

/** Makes one effect of all particle systems below its node. */
export class ParticleCtrl extends Component {
  #found: ParticleSystem[] | null = null;
  readonly #authoredSpeed: number[] = [];
  #loop = false;
  #stopHandler: ((effect: ParticleCtrl) => void) | null = null;

  /** Looked for when first needed: a file's fields are set only after its nodes are made. */
  get #systems(): readonly ParticleSystem[] {
    if (this.#found) return this.#found;
    this.#found = [];
    this.#collect(this.owner);
    return this.#found;
  }

  #collect(node: Node2D): void {
    const system = node.getComponent(ParticleSystem);
    if (system?.material || system?.skin) {
      this.#found?.push(system);
      this.#authoredSpeed.push(system.simulationSpeed);
    } else if (system) {
      console.log("特效的节点缺少材质", node.name, this.owner.prefabUrl);
    }
    for (let i = 0; i < node.numChildren; i++) {
      const child = node.getChildAt(i);
      if (child?.active) this.#collect(child);
      else if (child) console.warn("特效需要移除未激活的节点", this.owner.prefabUrl);
    }
  }

  override onDisable(): void {
    this.stop();
  }

  override onDestroy(): void {
    this.stopHandler = null;
    this.#found = [];
  }

  replay(): void {
    for (const system of this.#systems) system.play();
  }

  stop(): void {
    for (const system of this.#systems) system.stop();
  }

  playbackRate(rate: number): void {
    for (const [i, system] of this.#systems.entries()) system.simulationSpeed = this.#authoredSpeed[i] * rate;
  }

  get loop(): boolean {
    return this.#loop;
  }
  set loop(loop: boolean) {
    this.#loop = loop;
    for (const system of this.#systems) system.loop = loop;
  }

  get isAlive(): boolean {
    return this.#systems.some((system) => system.isAlive);
  }

  get isPlaying(): boolean {
    return this.#systems.some((system) => system.isPlaying);
  }

  /** Runs once at the end of the frame in which the last system stopped. */
  set stopHandler(handler: ((effect: ParticleCtrl) => void) | null) {
    this.#stopHandler = handler;
    for (const { owner } of this.#systems) {
      owner.off(Events.Stopped, this);
      if (handler) owner.on(Events.Stopped, this, this.#onStop);
    }
  }

  #onStop(): void {
    engineTimer.callLater(this, this.#tell);
  }

  #tell(): void {
    if (!this.isPlaying) this.#stopHandler?.(this);
  }
}
