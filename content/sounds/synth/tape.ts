import { sampleRate } from "../../../src/shared/sound";

/** The pressure at a moment, in seconds from the start of the sound. */
export type Voice = (time: number) => number;

/** A strip of samples on which voices are laid over one another. */
export class Tape {
  readonly samples: Float32Array;

  /** In a loop what rings on past the end sounds at the start again. */
  constructor(
    readonly seconds: number,
    readonly loop = false,
  ) {
    this.samples = new Float32Array(Math.round(seconds * sampleRate));
  }

  add(start: number, length: number, voice: Voice, volume = 1): this {
    const first = Math.round(start * sampleRate);
    const count = Math.round(length * sampleRate);
    const { samples, loop } = this;
    for (let index = 0; index < count; index++) {
      const place = first + index;
      if (place >= samples.length && !loop) break;
      samples[place % samples.length]! += voice(index / sampleRate) * volume;
    }
    return this;
  }

  /** A room around the sound: a few quieter and duller repeats. */
  echo(delay: number, share: number, repeats = 3): this {
    const dry = this.samples.slice();
    const step = Math.round(delay * sampleRate);
    for (let repeat = 1; repeat <= repeats; repeat++) {
      let smooth = 0;
      for (let index = 0; index < dry.length; index++) {
        smooth += (dry[index]! - smooth) * (0.5 / repeat);
        const place = index + step * repeat;
        if (place < dry.length || this.loop) this.samples[place % dry.length]! += smooth * share ** repeat;
      }
    }
    return this;
  }

  /** The samples with `peak` as their loudest, and without a crack at the end. */
  finish(peak = 0.7): Float32Array {
    const { samples } = this;
    const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 1e-6);
    const fade = this.loop ? 0 : Math.min(samples.length, Math.round(0.02 * sampleRate));
    for (let index = 0; index < samples.length; index++) {
      const left = samples.length - 1 - index;
      samples[index]! *= (peak / loudest) * (left < fade ? left / fade : 1);
    }
    return samples;
  }
}
