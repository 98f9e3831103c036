import {
  AtlasAnimationRenderer,
  Callback,
  Events,
  loader,
  type Node2D,
  Node3D,
  ParticleCtrl,
  Prefab,
  SkeletonData,
  SpineMeshRenderer,
} from "../../../engine";

/** What every effect can do, whatever draws it. */
export interface EffectPlayer {
  replay(): void;
  playbackRate(rate: number): void;
}

interface Effect {
  readonly url: string;
  readonly node: Node2D;
  readonly player: EffectPlayer;
  /** Where it entered, if a place has only one of its kind. */
  place: number | null;
}

/** Effects that don't count may still say so in their own way: of these a place has one at a time. */
const entrance = 1;

/** Plays short effects at fixed places of the fight. They are made once and used again. */
export class FightEffectLayer extends Node3D {
  readonly #playing = new Set<Effect>();
  readonly #entrances = new Map<number, Effect>();
  readonly #waiting = new Map<string, Effect[]>();

  /** The cap holds for effects that count. */
  constructor(private readonly maxCount: number) {
    super();
  }

  override get active(): boolean {
    return super.active;
  }
  /** Between fights nothing plays. */
  override set active(active: boolean) {
    super.active = active;
    if (!active) for (const effect of this.#playing) this.#stop(effect);
  }

  /** `ignoreCount` 1: asked again for the same place, what plays there starts anew. */
  add(url: string, scale: number, x: number, y: number, z = 0, ignoreCount = 0, fromLoader = false): void {
    if (!url || !this.active || this.destroyed) return;
    if (!ignoreCount && this.numChildren > this.maxCount) return;
    const place = ignoreCount === entrance ? (Math.trunc(x) << 16) | (Math.trunc(y) & 0xffff) : null;
    const standing = place === null ? undefined : this.#entrances.get(place);
    const effect = standing ?? this.#waiting.get(url)?.pop() ?? this.#make(url);
    if (!effect) {
      const again = () => this.add(url, scale, x, y, z, ignoreCount, true);
      if (!fromLoader && !loader.getRes(url)) loader.load(url, Callback.make(null, again, null, true));
      return;
    }
    effect.place = place;
    if (place !== null) this.#entrances.set(place, effect);
    this.#playing.add(effect);
    const { node } = effect;
    node.pos(x, y).scale(scale, scale);
    if (node instanceof Node3D) node.z = z;
    this.addChild(node);
    effect.player.replay();
  }

  #make(url: string): Effect | null {
    const file = loader.getRes(url);
    let node: Node2D;
    if (file instanceof SkeletonData) {
      node = new Node3D();
      node.addComponent(SpineMeshRenderer).templet = file;
    } else if (file instanceof Prefab) {
      node = file.create();
    } else {
      return null;
    }
    const shown = node.getComponent(AtlasAnimationRenderer) ?? node.getComponent(SpineMeshRenderer);
    const player = shown ?? node.getComponent(ParticleCtrl) ?? node.addComponent(ParticleCtrl);
    const effect: Effect = { url, node, player, place: null };
    const stop = () => this.#stop(effect);
    if (player instanceof ParticleCtrl) player.stopHandler = stop;
    else node.on(Events.Stopped, this, stop);
    return effect;
  }

  #stop(effect: Effect): void {
    if (!this.#playing.delete(effect)) return;
    if (effect.place !== null) this.#entrances.delete(effect.place);
    this.removeChild(effect.node);
    const waiting = this.#waiting.get(effect.url);
    if (waiting) waiting.push(effect);
    else this.#waiting.set(effect.url, [effect]);
  }

  override destroy(): void {
    for (const waiting of this.#waiting.values()) for (const { node } of waiting) node.destroy();
    this.#waiting.clear();
    super.destroy();
  }
}
