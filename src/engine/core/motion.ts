import { engineTimer } from "./clock";
import { isDestroyed } from "./destroyed";
import type { EaseFn } from "./ease";
import { FrameLoop } from "./frame";
import { logFailure } from "./guard";
import { type Walked, WalkList } from "./walk";

/** One run of a motion; a motion that starts anew gets a new one. */
interface Run extends Walked {
  readonly motion: Motion;
}

const runs = new WalkList<Run>();

/** Something that moves with the engine timer: a delay, then one or more passes of a duration, in milliseconds. */
export abstract class Motion {
  protected target: object | null = null;
  protected delay = 0;
  protected duration = 0;
  /** `Infinity`: without end. */
  protected passes = 1;
  /** Every second pass runs backwards. */
  protected yoyo = false;
  #run: Run | null = null;
  #begun = 0;
  #pausedAt: number | null = null;

  /** Writes the values of a moment of the pass. */
  protected abstract show(time: number): void;
  protected abstract ended(): void;

  /** Eases divide by the duration; what takes no time is at its end. */
  protected value(ease: EaseFn, time: number, start: number, end: number): number {
    return this.duration > 0 ? ease(time, start, end, this.duration) : ease(1, start, end, 1);
  }

  protected get running(): boolean {
    return this.#run !== null;
  }

  protected begin(): void {
    this.halt();
    this.#begun = engineTimer.exactTime;
    this.#pausedAt = null;
    this.#run = { motion: this, gone: false };
    runs.add(this.#run);
  }

  protected halt(): void {
    if (this.#run) runs.remove(this.#run);
    this.#run = null;
  }

  protected pause(paused: boolean): void {
    if (paused) {
      this.#pausedAt ??= engineTimer.exactTime;
    } else if (this.#pausedAt !== null) {
      this.#begun += engineTimer.exactTime - this.#pausedAt;
      this.#pausedAt = null;
    }
  }

  /** Jumps to the end and completes. */
  protected finish(): void {
    this.halt();
    // An even number of passes back and forth ends where it began; so does a motion without end.
    this.#write(this.yoyo && this.passes % 2 !== 1 ? 0 : this.duration);
    this.ended();
  }

  step(): void {
    if (isDestroyed(this.target)) {
      this.halt();
      return;
    }
    if (this.#pausedAt !== null) return;
    const time = Math.max(0, engineTimer.currTimer - this.#begun) - this.delay;
    if (time < 0) return;
    const pass = Math.floor(time / this.duration);
    // Without a duration there is no pass to be in.
    if (!(pass < this.passes)) {
      this.finish();
      return;
    }
    const inPass = time - pass * this.duration;
    this.#write(this.yoyo && pass % 2 === 1 ? this.duration - inPass : inPass);
  }

  #write(time: number): void {
    try {
      this.show(time);
    } catch (error) {
      logFailure(error);
    }
  }

  static get count(): number {
    return runs.items.length;
  }

  protected static forEach(target: object, act: (motion: Motion) => void): void {
    for (const { motion, gone } of [...runs.items]) if (!gone && motion.target === target) act(motion);
  }
}

FrameLoop.add("clocks", runs, () => runs.walk(stepRun, undefined));

function stepRun(run: Run): void {
  run.motion.step();
}
