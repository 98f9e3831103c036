import type { Callback } from "../core/callback";

export declare class SoundChannel {
  readonly url: string;
  readonly isStopped: boolean;
  volume: number;
  stop(): void;
  /** Plays again from its start time. */
  play(): void;
}

export declare const soundManager: {
  muted: boolean;
  soundMuted: boolean;
  musicMuted: boolean;
  /** Loops: absent 1, 0 endless. Start time in seconds. */
  playSound(
    url: string,
    loops?: number,
    complete?: Callback | null,
    kind?: unknown,
    startTime?: number,
  ): SoundChannel | null;
  playMusic(url: string, loops?: number, complete?: Callback | null, startTime?: number): SoundChannel | null;
  stopSound(url: string): void;
  stopAllSound(): void;
  stopMusic(): void;
  stopAll(): void;
  setSoundVolume(volume: number, url?: string): void;
  setMusicVolume(volume: number): void;
  destroySound(url: string): void;
};
