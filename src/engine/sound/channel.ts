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
    /** 0: endless. */
    private readonly loops: number,
    private readonly startTime: number,
    private readonly complete: Callback | null,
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
    this.#played = this.startTime;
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

  stop(): void {
    if (this.#voice) this.#played += soundOutput().seconds - this.#began;
    this.#halt();
  }

  #arrived(clip: Clip | null): void {
    // Meanwhile it may have been stopped, or stopped and started again.
    if (this.#stopped || this.#voice) return;
    if (clip) this.#start(clip);
    else this.#halt();
  }

  #start(clip: Clip): void {
    const output = soundOutput();
    const left = this.loops > 0 ? this.loops * clip.seconds - this.#played : Number.POSITIVE_INFINITY;
    this.#began = output.seconds;
    this.#voice = output.start(clip, this.#played % clip.seconds, Math.max(0, left), this.#volume, () => {
      this.#halt();
      this.complete?.run();
    });
  }

  #halt(): void {
    this.#voice?.stop();
    this.#voice = null;
    this.#stopped = true;
    this.mixer.playing.delete(this);
  }
}
