import { engineTimer } from "../core/clock";
import { secondsOf } from "./length";

/** A sound file, ready to play. */
export interface Clip {
  readonly seconds: number;
  /** Absent where nothing can be heard. */
  readonly buffer?: AudioBuffer;
}

/** One clip being played. */
export interface Voice {
  volume: number;
  stop(): void;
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
  /** From a moment of the clip, over and over for so many seconds in all. */
  start(clip: Clip, from: number, seconds: number, volume: number, ended: () => void): Voice;
}

/** The page's sound. Browsers hold it back until the player has touched the page. */
class PageOutput implements Output {
  readonly #context = new AudioContext();
  readonly #master = this.#context.createGain();
  #muted = false;
  #allowed = false;
  #waking = false;

  constructor() {
    this.#master.connect(this.#context.destination);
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
    if (this.awake || !(this.#allowed || byTouch)) return;
    this.#waking = true;
    this.#context
      .resume()
      .catch(() => {}) // the next touch tries again
      .finally(() => {
        this.#waking = false;
      });
  }

  async read(file: Uint8Array<ArrayBuffer>): Promise<Clip> {
    const buffer = await this.#context.decodeAudioData(file.buffer);
    return { seconds: buffer.duration, buffer };
  }

  start(
    { buffer, seconds: clipSeconds }: Clip,
    from: number,
    seconds: number,
    volume: number,
    ended: () => void,
  ): Voice {
    const source = this.#context.createBufferSource();
    const gain = this.#context.createGain();
    source.buffer = buffer ?? null;
    source.loop = from + seconds > clipSeconds;
    gain.gain.value = volume;
    source.connect(gain).connect(this.#master);
    source.onended = ended;
    source.start(0, from);
    if (source.loop && seconds !== Number.POSITIVE_INFINITY) source.stop(this.seconds + seconds);
    return {
      get volume() {
        return gain.gain.value;
      },
      set volume(value) {
        gain.gain.value = value;
      },
      stop() {
        source.onended = null;
        source.stop();
        gain.disconnect();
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
    return { seconds: secondsOf(file) };
  }

  start(_clip: Clip, _from: number, seconds: number, volume: number, ended: () => void): Voice {
    const voice = { volume, stop: () => engineTimer.clearAll(voice) };
    if (seconds !== Number.POSITIVE_INFINITY) engineTimer.once(seconds * 1000, voice, ended);
    return voice;
  }
}

let output: Output | null = null;

/** Made at first use: a browser complains about sound that is made before it is needed. */
export function soundOutput(): Output {
  output ??= typeof AudioContext === "undefined" ? new SilentOutput() : new PageOutput();
  return output;
}
