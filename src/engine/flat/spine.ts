import { Callback } from "../core/callback";
import { Events } from "../core/events";
import { loader } from "../io/loader";
import { Component } from "../scene/component";
import type { SkeletonData } from "../spine/data";
import type { BoneState } from "../spine/pose";
import { standIn } from "../spine/standin";
import type { Node3D } from "./node3d";
import { SpineMesh } from "./spinemesh";

export const PlayState = { STOPPED: 0, PAUSED: 1, PLAYING: 2 } as const;

/**
 * A skeleton on a flat-scene node. Its node signals ready (the data is there), complete (a pass of a loop is over),
 * stopped (an animation that plays once is over, or `stop`) and paused.
 */
export class SpineMeshRenderer extends Component {
  /** What the node shows; a subclass may share it with others. */
  protected mesh: SpineMesh | null = null;
  #templet: SkeletonData | null = null;
  #source = "";
  #skinName = "default";
  #animationName = "";
  #loop = true;
  #rate = 1;
  #paused = true;

  /** Address of the data; "" unloads. What is missing is replaced by a skeleton that shows nothing and soon ends. */
  get source(): string {
    return this.#source;
  }
  set source(url: string) {
    if (url === this.#source) return;
    this.#source = url;
    if (url) loader.load(url, Callback.make(this, this.#onLoaded, [url], true), null, "skeleton");
    else this.templet = null;
  }

  #onLoaded(url: string, data?: SkeletonData | null): void {
    if (url === this.#source && !this.destroyed) this.templet = data ?? standIn;
  }

  /** The loaded data. */
  get templet(): SkeletonData | null {
    return this.#templet;
  }
  set templet(data: SkeletonData | null) {
    if (data === this.#templet) return;
    this.reset();
    if (!data) return;
    this.#templet = data;
    this.show(data.skins.indexOf(this.#skinName));
    this.owner.event(Events.Ready);
    if (this.#animationName && this.#templet === data) this.play(this.#animationName, this.#loop);
  }

  get skinName(): string {
    return this.#skinName;
  }
  set skinName(name: string) {
    this.#skinName = name;
    if (this.#templet) this.showSkinByIndex(this.#templet.skins.indexOf(name));
  }

  /** Starts by itself once the data is there; "" doesn't. */
  get animationName(): string {
    return this.#animationName;
  }
  set animationName(name: string) {
    this.#animationName = name;
    if (name && this.#templet) this.play(name, this.#loop);
  }

  get loop(): boolean {
    return this.#loop;
  }
  set loop(loop: boolean) {
    this.#loop = loop;
    if (this.#templet && this.#animationName) this.play(this.#animationName, loop);
  }

  get playState(): number {
    if (!this.mesh?.player.current) return PlayState.STOPPED;
    return this.#paused ? PlayState.PAUSED : PlayState.PLAYING;
  }

  /** Milliseconds within the present animation. */
  get currentTime(): number {
    return this.mesh?.player.time ?? 0;
  }
  set currentTime(time: number) {
    if (!this.leads || !this.mesh?.player.current) return;
    if (!this.mesh.player.holds(time)) {
      console.error("AnimationPlayer: value must large than playStartTime,small than playEndTime.");
      return;
    }
    this.mesh.player.time = time;
    this.mesh.draw();
  }

  /** Milliseconds; an end of 0 is the animation's own. Without force an animation that plays already goes on. */
  play(nameOrIndex: string | number, loop: boolean, force = true, start = 0, end = 0): void {
    if (start < 0 || end < 0) {
      console.error("SpineMeshRenderer: start and end must large than zero.");
      return;
    }
    if (end !== 0 && end < start) {
      console.error("SpineMeshRenderer: start must less than end.");
      return;
    }
    const animation = this.#templet?.animation(nameOrIndex);
    if (!animation || !this.mesh) return;
    if (!force && !this.#paused && this.mesh.player.current === animation) return;
    this.#paused = false;
    if (!this.leads) return;
    this.mesh.player.play(animation, loop, start, end);
    this.mesh.draw();
  }

  /** Follows what plays: that long after it began, or with a delay of 0 or less at its end, by so much earlier. */
  addAnimation(nameOrIndex: string | number, loop = false, delay = 0): void {
    const animation = this.#templet?.animation(nameOrIndex);
    if (animation && this.leads) this.mesh?.player.add(animation, loop, delay);
  }

  /** How long one animation takes to go over into another. */
  setMix(from: string | number, to: string | number, duration: number): void {
    if (this.#templet)
      this.mesh?.player.setMix(this.#templet.animation(from), this.#templet.animation(to), duration);
  }

  /** The pose stays. */
  stop(): void {
    if (this.#paused) return;
    this.#paused = true;
    if (this.leads) this.mesh?.player.stop();
    this.owner.event(Events.Stopped);
  }

  paused(): void {
    if (this.#paused) return;
    this.#paused = true;
    this.owner.event(Events.Paused);
  }

  resume(): void {
    this.#paused = false;
  }

  /** The first animation, once. */
  replay(): void {
    this.play(0, false);
  }

  playbackRate(rate: number): void {
    this.#rate = rate;
  }

  showSkinByName(name: string): void {
    if (this.#templet) this.showSkinByIndex(this.#templet.skins.indexOf(name));
  }

  showSkinByIndex(index: number): void {
    if (this.#templet) this.show(index);
  }

  getAnimNum(): number {
    return this.#templet?.animations.length ?? 0;
  }

  getAniNameByIndex(index: number): string {
    return this.#templet?.animations[index] ?? "";
  }

  getBoneByName(name: string): BoneState | null {
    return this.mesh?.player.pose.bones[this.#templet?.bone(name) ?? -1] ?? null;
  }

  /** Unloads the data; the node shows nothing. */
  reset(): void {
    this.#templet = null;
    this.#paused = true;
    this.wear(null);
  }

  override onDestroy(): void {
    this.reset();
  }

  override onUpdate(): void {
    if (!this.#paused) this.step();
  }

  /** Whether this renderer moves the mesh. */
  protected get leads(): boolean {
    return true;
  }

  get isPaused(): boolean {
    return this.#paused;
  }

  /** Puts on the mesh of the present data in that skin. */
  protected show(skin: number): void {
    if (!this.#templet) return;
    if (!this.mesh) this.wear(new SpineMesh(this.#templet));
    this.mesh!.player.pose.skin = skin;
    this.mesh!.draw();
  }

  protected wear(mesh: SpineMesh | null): void {
    this.mesh = mesh;
    (this.owner as Node3D).graphics = mesh?.list ?? null;
  }

  /** One frame of the scene's clock. */
  protected step(): void {
    if (!this.mesh?.player.current) return;
    const news = this.mesh.advance(this.owner.timer.delta * this.#rate);
    if (news) this.owner.event(news === "passed" ? Events.Complete : Events.Stopped);
  }
}
