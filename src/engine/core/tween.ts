import type { Callback } from "./callback";
import { Ease, type EaseFn } from "./ease";
import { Motion } from "./motion";

export { KitTween } from "./kittween";

export interface TweenProps {
  [property: string]: number | EaseFn | Callback | null | undefined;
  ease?: EaseFn;
  complete?: Callback | null;
  update?: Callback | null;
}

type Numbers = Record<string, number>;

type Course = [
  target: object,
  props: TweenProps,
  duration: number,
  ease?: EaseFn | null,
  complete?: Callback | null,
  delay?: number,
  coverBefore?: boolean,
];

/** The engine's tween: numbers of an object over milliseconds of the engine timer. */
export class Tween extends Motion {
  static to(...course: Course): Tween {
    return new Tween().create(...course);
  }

  static from(...[target, props, duration, ease, complete, delay, coverBefore]: Course): Tween {
    return new Tween().create(target, props, duration, ease, complete, delay, coverBefore, false);
  }

  /** Stops all tweens of the target, none completes. */
  static clearAll(target: object): void {
    Motion.forEach(target, (motion) => {
      if (motion instanceof Tween) motion.clear();
    });
  }

  #props: TweenProps = {};
  #isTo = true;
  #ease: EaseFn = Ease.linear;
  #complete: Callback | null = null;
  #update: Callback | null = null;
  #names: string[] = [];
  #from: number[] = [];
  #to: number[] = [];
  #prepared = false;

  /** Passes; 0 for ever. */
  get repeat(): number {
    return this.passes === Number.POSITIVE_INFINITY ? 0 : this.passes;
  }

  set repeat(passes: number) {
    this.passes = passes > 0 ? passes : Number.POSITIVE_INFINITY;
  }

  /** `runNow` false: only prepares the values; `start` runs it. */
  create(
    target: object | null,
    props: TweenProps,
    duration: number,
    ease?: EaseFn | null,
    complete?: Callback | null,
    delay = 0,
    coverBefore = false,
    isTo = true,
    runNow = true,
  ): this {
    if (!target) throw new Error("Tween:target is null");
    if (coverBefore) Tween.clearAll(target);
    this.clear();
    this.target = target;
    this.duration = duration;
    this.delay = Math.max(0, delay);
    this.#props = props;
    this.#isTo = isTo;
    this.#ease = ease ?? props.ease ?? Ease.linear;
    this.#complete = complete ?? props.complete ?? null;
    this.#update = props.update ?? null;
    this.#prepared = false;
    if (!runNow || this.delay === 0) this.#prepare();
    if (runNow) this.start();
    return this;
  }

  start(): void {
    this.begin();
    // Shown at once, or the target would be drawn at its end for one frame.
    if (!this.#isTo && this.delay === 0) this.show(0);
  }

  /** Stops without completing. */
  clear(): void {
    this.halt();
  }

  /** Jumps to the end and runs the completion. */
  complete(): void {
    if (this.running) this.finish();
  }

  protected override show(time: number): void {
    if (!this.#prepared) this.#prepare();
    const target = this.target as Numbers;
    for (let i = 0; i < this.#names.length; i++) {
      target[this.#names[i]] = this.value(this.#ease, time, this.#from[i], this.#to[i]);
    }
    this.#update?.run();
  }

  protected override ended(): void {
    this.#complete?.run();
  }

  /** A delayed tween starts from where its target is by then. */
  #prepare(): void {
    this.#prepared = true;
    const target = this.target as Numbers;
    const { ease, complete, update, ...numbers } = this.#props;
    this.#names = Object.keys(numbers);
    const present = this.#names.map((name) => target[name]);
    const given = Object.values(numbers) as number[];
    [this.#from, this.#to] = this.#isTo ? [present, given] : [given, present];
  }
}
