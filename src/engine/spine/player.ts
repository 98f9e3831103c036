import { type Animation, boneSize, rotationPlace, shortTurn } from "./animation";
import type { Pose } from "./pose";

/** A pass of a loop is over, or an animation that plays once; the pose stays. */
export type PlayerNews = "passed" | "ended" | null;

interface Play {
  readonly animation: Animation;
  readonly loop: boolean;
  /** The part of the animation that plays. */
  readonly start: number;
  readonly end: number;
  /** When it follows what plays before: see `add`. */
  readonly delay: number;
}

/** Moves a pose through animations. All times are milliseconds. */
export class AnimationPlayer {
  private playing: Play | null = null;
  private readonly queue: Play[] = [];
  /** Time since the present animation began, its place within it, and the passes that are over. */
  private elapsed = 0;
  private place = 0;
  private passes = 0;
  /** What was shown last, also when it is over. */
  private shown: Animation | null = null;
  private readonly mixes = new Map<string, number>();
  /** The pose that a mix leaves. */
  private readonly oldOwn: Float32Array;
  private readonly oldColors: Float32Array;
  private mixTime = 0;
  private mixLeft = 0;

  constructor(readonly pose: Pose) {
    this.oldOwn = pose.own.slice();
    this.oldColors = pose.colors.slice();
  }

  /** Null once an animation that plays once is over. */
  get current(): Animation | null {
    return this.playing?.animation ?? null;
  }

  /** Place within the present animation; stays within the part that plays. */
  get time(): number {
    return this.place;
  }

  set time(value: number) {
    if (!this.playing) return;
    const { start, end } = this.playing;
    this.elapsed = Math.min(Math.max(value, start), end) - start;
    this.passes = 0;
    this.show();
  }

  /** Whether that time lies in the part that plays. */
  holds(time: number): boolean {
    return this.playing !== null && time >= this.playing.start && time <= this.playing.end;
  }

  /** Shows the first pose at once and drops what was queued. An end of 0 is the animation's own. */
  play(animation: Animation, loop: boolean, start = 0, end = 0): void {
    this.queue.length = 0;
    const last = end > 0 ? Math.min(end, animation.duration) : animation.duration;
    this.begin({ animation, loop, start: Math.min(start, last), end: last, delay: 0 }, 0);
  }

  /**
   * Follows what plays or is queued: that long after it began, or with a delay of 0 or less at the end
   * of its pass, by that much earlier.
   */
  add(animation: Animation, loop: boolean, delay = 0): void {
    const next = { animation, loop, start: 0, end: animation.duration, delay };
    if (this.playing) this.queue.push(next);
    else this.begin(next, 0);
  }

  /** How long one animation takes to go over into another. */
  setMix(from: Animation, to: Animation, duration: number): void {
    this.mixes.set(mixKey(from, to), duration);
  }

  /** The pose stays. */
  stop(): void {
    this.queue.length = 0;
    this.playing = null;
  }

  advance(delta: number): PlayerNews {
    const { playing } = this;
    if (!playing) return null;
    const span = playing.end - playing.start;
    const next = this.queue[0];
    const nextAt = next && (next.delay > 0 ? next.delay : (this.passes + 1) * span + next.delay);
    this.elapsed += delta;
    this.mixLeft -= delta;
    const before = this.passes;
    if (!playing.loop) this.passes = this.elapsed >= span ? 1 : 0;
    else if (span > 0) this.passes = Math.floor(this.elapsed / span);
    else this.passes++;
    const over = this.passes > before;

    if (next && this.elapsed >= nextAt) {
      this.queue.shift();
      this.begin(next, this.elapsed - nextAt);
    } else {
      this.show();
      if (over && !playing.loop && !next) this.playing = null;
    }
    if (!over) return null;
    return playing.loop ? "passed" : "ended";
  }

  private begin(next: Play, elapsed: number): void {
    this.mixTime = (this.shown && this.mixes.get(mixKey(this.shown, next.animation))) ?? 0;
    this.mixLeft = this.mixTime - elapsed;
    if (this.mixLeft > 0) {
      this.oldOwn.set(this.pose.own);
      this.oldColors.set(this.pose.colors);
    }
    this.playing = next;
    this.elapsed = elapsed;
    this.passes = 0;
    this.show();
  }

  private show(): void {
    const { pose, playing } = this;
    if (!playing) return;
    const { animation, loop, start, end } = playing;
    const over = loop ? this.passes * (end - start) : 0;
    this.place = Math.min(start + this.elapsed - over, end);
    this.shown = animation;
    pose.show(animation, this.place);
    if (this.mixLeft > 0) this.mix(this.mixLeft / this.mixTime);
    pose.placeBones();
  }

  private mix(oldShare: number): void {
    const { own, colors } = this.pose;
    for (let i = 0; i < own.length; i++) {
      const change = this.oldOwn[i] - own[i];
      own[i] += (i % boneSize === rotationPlace ? shortTurn(change) : change) * oldShare;
    }
    for (let i = 0; i < colors.length; i++) colors[i] += (this.oldColors[i] - colors[i]) * oldShare;
  }
}

const mixKey = (from: Animation, to: Animation) => `${from.name}\n${to.name}`;
