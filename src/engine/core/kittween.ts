import { engineTimer } from "./clock";
import { Ease, type EaseFn } from "./ease";
import { guard } from "./guard";
import { Motion } from "./motion";

type Listener = (tween: KitTween) => void;

/** The UI kit's tween: one number or a pair, over seconds. */
export class KitTween extends Motion {
  static to(start: number, end: number, seconds: number): KitTween {
    return new KitTween(start, 0, end, 0, seconds);
  }

  static to2(startX: number, startY: number, endX: number, endY: number, seconds: number): KitTween {
    return new KitTween(startX, startY, endX, endY, seconds);
  }

  static delayedCall(seconds: number): KitTween {
    return new KitTween(0, 0, 0, 0, 0).setDelay(seconds);
  }

  /** Stops all tweens bound to a target; none completes unless asked to. */
  static kill(target: object, complete = false): void {
    Motion.forEach(target, (motion) => {
      if (motion instanceof KitTween) motion.kill(complete);
    });
  }

  #x: number;
  #y: number;
  #ease: EaseFn = Ease.quadOut;
  #properties: readonly string[] = [];
  #update: { owner: object | null; fn: Listener } | null = null;
  #complete: { owner: object | null; fn: Listener } | null = null;

  private constructor(
    readonly startX: number,
    readonly startY: number,
    readonly endX: number,
    readonly endY: number,
    seconds: number,
  ) {
    super();
    this.#x = startX;
    this.#y = startY;
    this.duration = seconds * 1000;
    this.begin();
    // The start value shows in this very frame, or the target would be drawn once as it was before.
    engineTimer.callLater(this, this.#showStart);
  }

  get x(): number {
    return this.#x;
  }

  get y(): number {
    return this.#y;
  }

  setDelay(seconds: number): this {
    this.delay = seconds * 1000;
    return this;
  }

  setEase(ease: EaseFn): this {
    this.#ease = ease;
    return this;
  }

  /** Further passes (-1: for ever), back and forth or from the start again. */
  setRepeat(times: number, yoyo = false): this {
    this.passes = times < 0 ? Number.POSITIVE_INFINITY : times + 1;
    this.yoyo = yoyo;
    return this;
  }

  /** The target may have one property (or a pair) that each step writes. */
  setTarget(target: object, property?: string | readonly [string, string]): this {
    this.target = target;
    this.#properties = typeof property === "string" ? [property] : (property ?? []);
    return this;
  }

  /** The function gets the tween. */
  onUpdate(owner: object | null, fn: Listener): this {
    this.#update = { owner, fn };
    return this;
  }

  onComplete(owner: object | null, fn: Listener): this {
    this.#complete = { owner, fn };
    return this;
  }

  setPaused(paused: boolean): this {
    this.pause(paused);
    return this;
  }

  kill(complete = false): void {
    if (!this.running) return;
    if (complete) this.finish();
    else this.halt();
  }

  protected override show(time: number): void {
    this.#x = this.value(this.#ease, time, this.startX, this.endX);
    this.#y = this.value(this.#ease, time, this.startY, this.endY);
    const [first, second] = this.#properties;
    const target = this.target as Record<string, number>;
    if (first) target[first] = this.#x;
    if (second) target[second] = this.#y;
    this.#update?.fn.call(this.#update.owner, this);
  }

  protected override ended(): void {
    if (this.#complete) guard(this.#complete.owner, this.#complete.fn, [this]);
  }

  #showStart(): void {
    if (this.running) this.step();
  }
}
