import { Callback } from "../core/callback";
import { loader } from "../io/loader";
import { type Clip, soundOutput, type Voice } from "./output";

/** What the sound manager decides for its channels. */
export interface Mixer {
  /** Channels that make a sound, or will when their file is there. */
  readonly playing: Set<SoundChannel>;
  isMuted(url: string): boolean;
  volumeOf(url: string): number;
}

/** How a channel plays, beside its address. */
export interface Manner {
  /** 0: endless. */
  loops: number;
  /** Seconds. */
  startTime: number;
  complete: Callback | null;
  /** 1: as it was recorded; 2: an octave higher. */
  rate?: number;
  /** Seconds in which it comes up. */
  fade?: number;
}

/** One playing of a sound. */
export class SoundChannel {
  #voice: Voice | null = null;
  #volume: number;
  #stopped = true;
  /** Seconds played, all repeats counted, when the voice began. */
  #played = 0;
  #began = 0;

  constructor(
    readonly url: string,
    private readonly manner: Manner,
    private readonly mixer: Mixer,
  ) {
    this.#volume = mixer.volumeOf(url);
  }

  get isStopped(): boolean {
    return this.#stopped;
  }

  get volume(): number {
    return this.#volume;
  }

  set volume(volume: number) {
    this.#volume = volume;
    if (this.#voice) this.#voice.volume = volume;
  }

  /** Plays again from its start time. */
  play(): void {
    this.stop();
    this.#played = this.manner.startTime;
    this.resume();
  }

  /** Goes on where it stopped. */
  resume(): void {
    if (!this.#stopped || this.mixer.isMuted(this.url)) return;
    this.#stopped = false;
    this.mixer.playing.add(this);
    const clip = loader.getRes<Clip>(this.url);
    if (clip) this.#start(clip);
    else loader.load(this.url, new Callback(this, this.#arrived), null, "sound");
  }

  /** It fades for so many seconds, and counts as stopped at once. */
  stop(fade = 0): void {
    if (this.#voice) this.#played += soundOutput().seconds - this.#began;
    this.#halt(fade);
  }

  #arrived(clip: Clip | null): void {
    // Meanwhile it may have been stopped, or stopped and started again.
    if (this.#stopped || this.#voice) return;
    if (clip) this.#start(clip);
    else this.#halt();
  }

  #start(clip: Clip): void {
    const output = soundOutput();
    const { loops, complete, rate = 1, fade = 0 } = this.manner;
    const left = loops > 0 ? loops * clip.seconds - this.#played : Number.POSITIVE_INFINITY;
    this.#began = output.seconds;
    const from = this.#played % clip.seconds;
    const playing = { from, seconds: Math.max(0, left), volume: this.#volume, rate, fade };
    this.#voice = output.start(clip, playing, () => {
      this.#halt();
      complete?.run();
    });
  }

  #halt(fade = 0): void {
    this.#voice?.stop(fade);
    this.#voice = null;
    this.#stopped = true;
    this.mixer.playing.delete(this);
  }
}
