import { Callback } from "../core/callback";
import { Events } from "../core/events";
import { FrameLoop } from "../core/frame";
import { type Walked, WalkList } from "../core/walk";
import type { Matrix } from "../display/drawlist";
import { Sprite } from "../display/sprite";
import { loader } from "../io/loader";
import type { SkeletonData } from "./data";
import { AnimationPlayer } from "./player";
import { type BoneState, Pose, type TriangleSink } from "./pose";
import { standIn } from "./standin";

export { SkeletonData } from "./data";
export type { BoneState } from "./pose";

/** Skeletons have y upwards. */
const upright: Matrix = { a: 1, b: 0, c: 0, d: -1, tx: 0, ty: 0 };

/**
 * A skeleton that plays in the 2D tree. Signals ready (its data is there), stopped (an animation that plays once is
 * over, or `stop`) and complete (a pass of a loop is over). It goes on only in frames after it was drawn: a hidden one
 * keeps its pose.
 */
export class SkeletonNode extends Sprite {
  playbackRate = 1;
  #source = "";
  #skinName = "default";
  /** What plays, played last, or will play when the data is there. */
  #animation: string | number = "";
  #loop = true;
  #player: AnimationPlayer | null = null;
  #paused = false;
  #drawn = false;
  #turn: Turn | null = null;

  /** Address of the data. What is missing is replaced by a skeleton that shows nothing and whose animations end soon. */
  get source(): string {
    return this.#source;
  }
  set source(url: string) {
    if (url === this.#source) return;
    this.#source = url;
    if (url) loader.load(url, Callback.make(this, this.#onLoaded, [url], true), null, "skeleton");
    else this.data = null;
  }

  #onLoaded(url: string, data?: SkeletonData | null): void {
    if (url === this.#source && !this.destroyed) this.data = data ?? standIn;
  }

  get data(): SkeletonData | null {
    return this.#player?.pose.data ?? null;
  }
  set data(data: SkeletonData | null) {
    this.#rest();
    this.graphics.clear();
    this.#player = data && new AnimationPlayer(new Pose(data));
    if (!data) return;
    this.skinName = this.#skinName;
    this.event(Events.Ready);
    if (this.data === data && this.#animation !== "" && !this.#player?.current)
      this.play(this.#animation, this.#loop);
  }

  get skinName(): string {
    return this.#skinName;
  }
  set skinName(name: string) {
    this.#skinName = name;
    if (this.data) this.showSkinByIndex(this.data.skins.indexOf(name));
  }

  showSkinByIndex(index: number): void {
    if (!this.#player) return;
    this.#player.pose.skin = index;
    this.#draw();
  }

  /** Starts by itself once the data is there; "" doesn't. */
  get animationName(): string {
    return typeof this.#animation === "string"
      ? this.#animation
      : (this.data?.animations[this.#animation] ?? "");
  }
  set animationName(name: string) {
    this.#animation = name;
    if (name && this.#player) this.play(name, this.#loop);
  }

  get loop(): boolean {
    return this.#loop;
  }
  set loop(loop: boolean) {
    this.#loop = loop;
    if (this.#player?.current) this.play(this.#animation, loop);
  }

  get playing(): boolean {
    return !this.#paused && !!this.#player?.current;
  }

  /** Milliseconds; an end of 0 is the animation's own. Without force an animation that plays already goes on. */
  play(nameOrIndex: string | number, loop: boolean, force = true, start = 0, end = 0): void {
    const animation = this.data?.animation(nameOrIndex);
    if (!force && animation && this.playing && this.#player?.current === animation) return;
    this.#animation = nameOrIndex;
    this.#loop = loop;
    if (!animation) return;
    this.#player?.play(animation, loop, start, end);
    this.#run();
    this.#draw();
  }

  pause(): void {
    this.#paused = true;
    this.#rest();
  }

  resume(): void {
    this.#paused = false;
    if (this.playing) this.#run();
  }

  /** The pose stays. */
  stop(): void {
    if (!this.playing) return;
    this.#player?.stop();
    this.#rest();
    this.event(Events.Stopped);
  }

  getBone(name: string): BoneState | null {
    return this.data && this.#boneAt(this.data.bone(name));
  }

  /** The bone that a slot hangs on. */
  getSlotBone(slot: string): BoneState | null {
    return this.data && this.#boneAt(this.data.slots[this.data.slot(slot)]?.bone);
  }

  #boneAt(index: number | undefined): BoneState | null {
    return this.#player?.pose.bones[index ?? -1] ?? null;
  }

  override destroy(): void {
    this.#rest();
    this.#player = null;
    super.destroy();
  }

  /** Somebody waits for its end: it goes on where nobody sees it. */
  endsUnseen = false;

  /** For the frame loop: notes whether this frame drew the skeleton. */
  look(): void {
    this.#drawn = this.shown;
  }

  /** Called by the frame loop: moves on. */
  step(): void {
    if (!(this.#drawn || this.endsUnseen) || !this.#player) return;
    const news = this.#player.advance(this.timer.delta * this.playbackRate);
    this.#draw();
    if (!this.#player.current) this.#rest();
    if (news) this.event(news === "passed" ? Events.Complete : Events.Stopped);
  }

  #draw(): void {
    this.graphics.clear();
    this.#player?.pose.draw(this.#sink);
  }

  readonly #sink: TriangleSink = (page, vertices, uvs, indices, blend, color) =>
    this.graphics.drawTriangles(page, 0, 0, vertices, uvs, indices, upright, 1, blend, color);

  /** A skeleton that just started counts as drawn. */
  #run(): void {
    this.#paused = false;
    this.#drawn = true;
    if (this.#turn) return;
    this.#turn = { node: this, gone: false };
    running.add(this.#turn);
  }

  #rest(): void {
    if (this.#turn) running.remove(this.#turn);
    this.#turn = null;
  }
}

interface Turn extends Walked {
  node: SkeletonNode;
}

const running = new WalkList<Turn>();
FrameLoop.add("update", running, () => running.walk(({ node }) => node.step(), null));
FrameLoop.add("postRender", running, () => running.walk(({ node }) => node.look(), null));
