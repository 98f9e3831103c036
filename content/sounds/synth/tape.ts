import { sampleRate } from "../../../src/shared/sound";

/** The pressure at a moment, in seconds from the start of the sound. */
export type Voice = (time: number) => number;

/** Seconds in which a voice that is cut off fades: it would crack. */
const release = 0.02;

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
      const fade = Math.min(1, (count - index) / (release * sampleRate));
      samples[place % samples.length] += voice(index / sampleRate) * volume * fade;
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
        smooth += (dry[index] - smooth) * (0.5 / repeat);
        const place = index + step * repeat;
        if (place < dry.length || this.loop) this.samples[place % dry.length] += smooth * share ** repeat;
      }
    }
    return this;
  }

  /** The samples as loud as asked, in decibels, and without a crack at the end. */
  finish(level: number): Float32Array {
    const { samples } = this;
    const peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
    const volume = Math.min(10 ** ((level - loudness(samples)) / 20), highestPeak / peak);
    const fade = this.loop ? 0 : Math.min(samples.length, release * sampleRate);
    for (let index = 0; index < samples.length; index++) {
      const left = samples.length - 1 - index;
      samples[index] *= volume * (left < fade ? left / fade : 1);
    }
    return samples;
  }
}

const highestPeak = 0.9;

/** Decibels of the loudest tenth of a second, as it comes out of a phone: its speaker gives nothing low. */
export function loudness(samples: Float32Array): number {
  const heard = withoutLow(withoutLow(samples));
  const span = sampleRate / 10;
  let power = 0;
  let most = 0;
  for (let index = 0; index < heard.length; index++) {
    power += heard[index] ** 2 - (heard[index - span] ?? 0) ** 2;
    most = Math.max(most, power);
  }
  return 10 * Math.log10(most / span);
}

function withoutLow(samples: Float32Array): Float32Array {
  const lowest = 350;
  const share = 1 - Math.exp((-2 * Math.PI * lowest) / sampleRate);
  let low = 0;
  return samples.map((sample) => {
    low += (sample - low) * share;
    return sample - low;
  });
}
