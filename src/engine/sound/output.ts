import { readMp3Head } from "../../shared/mp3";
import { engineTimer } from "../core/clock";

/** A sound file, ready to play. */
export interface Clip {
  readonly seconds: number;
  /** Where in the buffer it begins. */
  readonly start: number;
  /** Absent where nothing can be heard. */
  readonly buffer?: AudioBuffer;
}

/** One clip being played. */
export interface Voice {
  volume: number;
  /** Fades for so many seconds. */
  stop(fade?: number): void;
}

/** What is played of a clip. */
export interface Playing {
  /** A moment of the clip, in seconds. */
  from: number;
  /** Over and over for so many seconds in all. */
  seconds: number;
  volume: number;
  /** 1: as it was recorded; 2: an octave higher. */
  rate: number;
  /** Seconds in which it comes up. */
  fade: number;
}

export interface Output {
  muted: boolean;
  /** A clock that stands still while nothing can be heard. */
  readonly seconds: number;
  /** Whether a sound started now is heard now. */
  readonly awake: boolean;
  /** Resumes what the platform suspended; the first time of all only a touch can do it. */
  wake(byTouch?: boolean): void;
  read(file: Uint8Array<ArrayBuffer>): Promise<Clip>;
  start(clip: Clip, playing: Playing, ended: () => void): Voice;
}

/** Many sounds at once would crack: what is louder than this, in decibels, is held down. */
const ceiling = { threshold: -6, knee: 0, ratio: 12, attack: 0.003, release: 0.1 };
/** Browsers make up for the loudness that this may cost; nothing here is to become louder. */
const makeUp = 10 ** ((0.6 * ceiling.threshold * (1 - 1 / ceiling.ratio)) / 20);

/** The page's sound. Browsers hold it back until the player has touched the page. */
class PageOutput implements Output {
  readonly #context = new AudioContext();
  readonly #master = this.#context.createGain();
  #muted = false;
  #allowed = false;
  #waking = false;

  constructor() {
    const limiter = this.#context.createDynamicsCompressor();
    for (const [name, value] of Object.entries(ceiling)) limiter[name as keyof typeof ceiling].value = value;
    const level = this.#context.createGain();
    level.gain.value = makeUp;
    this.#master.connect(limiter).connect(level).connect(this.#context.destination);
    this.#context.onstatechange = () => {
      this.#allowed ||= this.#context.state === "running";
    };
  }

  get muted(): boolean {
    return this.#muted;
  }

  set muted(muted: boolean) {
    this.#muted = muted;
    this.#master.gain.value = muted ? 0 : 1;
  }

  get seconds(): number {
    return this.#context.currentTime;
  }

  get awake(): boolean {
    return this.#waking || this.#context.state === "running";
  }

  wake(byTouch = false): void {
    // Without a touch that counts a browser lets this wait for ever: the next touch asks again.
    if (this.#context.state === "running" || !(byTouch || (this.#allowed && !this.#waking))) return;
    this.#waking = true;
    this.#context
      .resume()
      .catch(() => {}) // the next touch tries again
      .finally(() => {
        this.#waking = false;
      });
  }

  async read(file: Uint8Array<ArrayBuffer>): Promise<Clip> {
    const head = readMp3Head(file); // decoding takes the bytes away
    const buffer = await this.#context.decodeAudioData(file.buffer);
    if (!head) return { buffer, seconds: buffer.duration, start: 0 };
    // Not every browser cuts off the silence before the sound. Up to 28 ms of it follow in any case.
    const isCut = buffer.duration < head.length + 0.04;
    return { buffer, seconds: head.length, start: isCut ? 0 : head.start };
  }

  start({ buffer, start, seconds: clipSeconds }: Clip, playing: Playing, ended: () => void): Voice {
    const { from, seconds, rate, fade } = playing;
    let { volume } = playing;
    const source = this.#context.createBufferSource();
    const node = this.#context.createGain();
    source.buffer = buffer ?? null;
    source.playbackRate.value = rate;
    source.loop = from + seconds > clipSeconds;
    source.loopStart = start;
    source.loopEnd = start + clipSeconds;
    const now = () => this.seconds;
    /** From one volume to another. */
    const glide = (before: number, after: number, time: number) => {
      node.gain.cancelScheduledValues(0);
      node.gain.setValueAtTime(before, now());
      node.gain.linearRampToValueAtTime(after, now() + time);
    };
    if (fade > 0) glide(0, volume, fade);
    else node.gain.value = volume;
    source.connect(node).connect(this.#master);
    source.onended = ended;
    source.start(0, start + from);
    if (source.loop && seconds !== Number.POSITIVE_INFINITY) source.stop(this.seconds + seconds);
    return {
      get volume() {
        return volume;
      },
      set volume(value) {
        volume = value;
        node.gain.cancelScheduledValues(0);
        node.gain.value = value;
      },
      stop(time = 0) {
        source.onended = time > 0 ? () => node.disconnect() : null;
        if (time > 0) glide(node.gain.value, 0, time);
        else node.disconnect();
        source.stop(time > 0 ? now() + time : 0);
      },
    };
  }
}

/** Without a page sounds are silent but take their time. */
class SilentOutput implements Output {
  muted = false;
  readonly awake = true;

  get seconds(): number {
    return engineTimer.currTimer / 1000;
  }

  wake(): void {}

  async read(file: Uint8Array<ArrayBuffer>): Promise<Clip> {
    return { seconds: readMp3Head(file)?.length ?? 1, start: 0 };
  }

  start(_clip: Clip, { seconds, volume }: Playing, ended: () => void): Voice {
    const voice = { volume, stop: () => engineTimer.clearAll(voice) };
    if (seconds !== Number.POSITIVE_INFINITY) engineTimer.once(seconds * 1000, voice, ended);
    return voice;
  }
}

let output: Output | null = null;

/** Made at first use: a browser complains about sound that is made before it is needed. */
export function soundOutput(): Output {
  output ??= makeOutput();
  return output;
}

function makeOutput(): Output {
  if (typeof AudioContext === "undefined") return new SilentOutput();
  try {
    return new PageOutput();
  } catch (error) {
    console.warn("This page cannot play sounds.", error);
    return new SilentOutput();
  }
}
