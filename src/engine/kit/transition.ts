/*
 * Plays a timeline of property changes on a component and its children. `play` resolves the steps
 * into moves with fixed start values, shows time 0 and registers a frame loop; each frame then
 * adds the timer's delta and writes the value of every move that has begun. When the time passes
 * the end, another pass starts or `stop` shows the end and runs the callback.
 */
import type { TransitionProps, TransitionStep } from "../../shared/layout/format";
import type { Callback } from "../core/callback";
import { engineTimer } from "../core/clock";
import { Ease, type EaseFn } from "../core/ease";
import type { UiComponent } from "./component";
import type { UiObject } from "./object";

type Prop = TransitionStep["prop"];

/** One step with what it moves, made when the transition starts. */
interface Move {
  target: UiObject;
  prop: Prop;
  from: number;
  to: number;
  /** Milliseconds, as all times here. */
  start: number;
  duration: number;
  ease: EaseFn;
  /**
   * Runs in all, the first included; Infinity when endless.
   */
  passes: number;
  yoyo: boolean;
}

/** Moves a component's children the way its layout says. */
export class Transition {
  readonly name: string;
  #moves: Move[] = [];
  /**
   * End of the last move in milliseconds; Infinity if one repeats endlessly, and then the end is
   * never reached by itself.
   */
  #length = 0;
  #time = 0;
  #passes = 1;
  #playing = false;
  #complete: Callback | null = null;

  constructor(
    private readonly owner: UiComponent,
    private readonly props: TransitionProps,
  ) {
    this.name = props.name;
  }

  get playing(): boolean {
    return this.#playing;
  }

  /** Times: absent 1, -1 endless. The end comes in a later frame, also of an empty one. */
  play(complete: Callback | null = null, times = 1): void {
    if (this.owner.disposed) return;
    // Playing again starts over, and a callback still waiting is dropped without being run.
    this.#complete = complete;
    // 0 plays once, like 1, because passes are counted down only at the end of one.
    this.#passes = times < 0 ? Number.POSITIVE_INFINITY : times;
    this.#time = 0;
    this.#playing = true;
    this.#prepare();
    this.#show(0);
    engineTimer.frameLoop(1, this, this.#step);
  }

  /** Without completing, unless asked; `toEnd` jumps to the end. */
  stop(toEnd = false, complete = false): void {
    if (!this.#playing) return;
    this.#playing = false;
    engineTimer.clear(this, this.#step);
    if (toEnd) this.#show(this.#length);
    // Taken out before it runs, so that a callback may call `play` again without losing the new
    // one.
    const callback = this.#complete;
    this.#complete = null;
    if (complete) callback?.run();
  }

  /** The component came onto the stage or left it. */
  displayed(displayed: boolean): void {
    if (!this.props.autoPlay) return;
    if (displayed) this.play(null, this.props.times);
    else this.stop();
  }

  #step(): void {
    this.#time += engineTimer.delta;
    if (this.#time < this.#length) {
      this.#show(this.#time);
      return;
    }
    this.#passes--;
    if (this.#passes <= 0) {
      this.stop(true, true);
      return;
    }
    // Carries over what exceeds the pass: 1030 of 1000 goes on at 30. The check avoids a remainder
    // by 0, which is NaN.
    this.#time = this.#length > 0 ? this.#time % this.#length : 0;
    this.#show(this.#time);
  }

  #prepare(): void {
    /** Where the steps so far leave each property. */
    const reached = new Map<string, number>();
    this.#moves = [];
    this.#length = 0;
    // Sorted as a copy, since `sort` would reorder the layout's own steps. The order lets a step
    // without `from` go on where the previous one of its property ends.
    const steps = [...this.props.steps].sort((a, b) => (a.start ?? 0) - (b.start ?? 0));
    for (const step of steps) {
      const target = step.target ? this.owner.getChildByPath(step.target) : this.owner;
      if (!target) continue;
      const key = `${step.target ?? ""}.${step.prop}`;
      const from = step.from ?? reached.get(key) ?? read(target, step.prop);
      const { start = 0, duration = 0, repeat = 0, yoyo = false } = step;
      const passes = repeat < 0 ? Number.POSITIVE_INFINITY : repeat + 1;
      const move: Move = {
        target,
        prop: step.prop,
        from,
        to: step.to,
        start: start * 1000,
        duration: duration * 1000,
        ease: (Ease as Record<string, EaseFn>)[step.ease ?? "quadOut"] ?? Ease.quadOut,
        passes,
        yoyo,
      };
      this.#moves.push(move);
      // What begins later already stands where it will begin.
      if (!reached.has(key)) write(target, step.prop, from);
      reached.set(key, yoyo && passes % 2 === 0 ? from : step.to);
      // 500 + 200 * 3 = 1100 for a step at 0.5 s that lasts 0.2 s and repeats twice. Without the
      // check, 0 times Infinity would give NaN.
      this.#length = Math.max(this.#length, move.start + move.duration * (duration > 0 ? passes : 1));
    }
  }

  #show(time: number): void {
    // In order of start, so the later of two moves on one property wins.
    for (const move of this.#moves) {
      if (time >= move.start && !move.target.disposed)
        write(move.target, move.prop, valueAt(move, time - move.start));
    }
  }
}

function valueAt({ from, to, duration, ease, passes, yoyo }: Move, time: number): number {
  if (duration === 0) return to;
  // The end of what has none.
  if (time === Number.POSITIVE_INFINITY && passes === time) return yoyo ? from : to;
  // With 200 ms, two passes and yoyo, 250 is 50 into pass 1 and eases at 150. The limit keeps 400
  // in pass 1, whose end is `from`.
  const pass = Math.min(Math.floor(time / duration), passes - 1);
  const inPass = Math.min(time - pass * duration, duration);
  return ease(yoyo && pass % 2 === 1 ? duration - inPass : inPass, from, to, duration);
}

function read(target: UiObject, prop: Prop): number {
  // `Number` makes `visible` 1 or 0, which `write` turns back by testing for above 0.
  return prop === "scale" ? target.scaleX : Number(target[prop]);
}

function write(target: UiObject, prop: Prop, value: number): void {
  if (prop === "scale") target.setScale(value, value);
  else if (prop === "visible") target.visible = value > 0;
  else target[prop] = value;
}
