import type { Callback } from "../core/callback";
import { type EventDispatcher, Events } from "../core/events";
import { fetchBytes, Loader, loader } from "../io/loader";
import { type Manner, type Mixer, SoundChannel } from "./channel";
import { soundOutput } from "./output";

export { SoundChannel } from "./channel";

let soundMuted = false;
let musicMuted = false;
/** Of all effects. */
let soundVolume = 1;
/** Volumes set for single addresses. */
const volumes = new Map<string, number>();

let musicUrl = "";
let music: SoundChannel | null = null;
let focused = true;
let pausedOnBlur = false;

const playing = new Set<SoundChannel>();

/** Seconds in which one music gives way to the next. */
const crossFade = 1;

const mixer: Mixer = {
  playing,
  isMuted: (url) => (url === musicUrl ? musicMuted : soundMuted),
  volumeOf: (url) => volumes.get(url) ?? (url === musicUrl ? 1 : soundVolume),
};

function stopWhere(matches: (channel: SoundChannel) => boolean): void {
  for (const channel of [...playing]) if (matches(channel)) channel.stop();
}

function begin(url: string, manner: Manner): SoundChannel | null {
  const { loops } = manner;
  if (!url || (!focused && loops !== 0)) return null;
  const output = soundOutput();
  if (output.muted || mixer.isMuted(url)) return null;
  output.wake();
  // Before the first touch short sounds would gather and all be heard at once later.
  if (!output.awake && loops !== 0) return null;
  const channel = new SoundChannel(url, manner, mixer);
  channel.play();
  return channel;
}

export const soundManager = {
  /** Silences everything while set; what plays goes on unheard. */
  get muted(): boolean {
    return soundOutput().muted;
  },

  set muted(muted: boolean) {
    soundOutput().muted = muted;
  },

  get soundMuted(): boolean {
    return soundMuted;
  },

  /** Muting stops what plays; its channels can play again. */
  set soundMuted(muted: boolean) {
    soundMuted = muted;
    if (muted) stopWhere((channel) => channel !== music);
  },

  get musicMuted(): boolean {
    return musicMuted;
  },

  set musicMuted(muted: boolean) {
    musicMuted = muted;
    if (muted) music?.stop();
  },

  /** The music's channel, be it stopped; null when no music was started or it was muted then. */
  get musicChannel(): SoundChannel | null {
    return music;
  },

  /** Loops: absent 1, 0 endless. Start time in seconds. `rate` 2 is an octave higher. */
  playSound(
    url: string,
    loops = 1,
    complete: Callback | null = null,
    _kind?: unknown,
    startTime = 0,
    rate = 1,
  ): SoundChannel | null {
    return begin(url, { loops, complete, startTime, rate });
  },

  /** One music at a time, endless unless told otherwise. */
  playMusic(url: string, loops = 0, complete: Callback | null = null, startTime = 0): SoundChannel | null {
    const fade = music && !music.isStopped ? crossFade : 0;
    soundManager.stopMusic(fade);
    musicUrl = url;
    music = begin(url, { loops, complete, startTime, fade });
    return music;
  },

  stopSound(url: string): void {
    if (url === musicUrl) soundManager.stopMusic();
    stopWhere((channel) => channel.url === url);
  },

  stopAllSound(): void {
    stopWhere((channel) => channel !== music);
  },

  /** It fades for so many seconds. */
  stopMusic(fade = 0): void {
    music?.stop(fade);
    music = null;
    musicUrl = "";
    pausedOnBlur = false;
  },

  stopAll(): void {
    soundManager.stopAllSound();
    soundManager.stopMusic();
  },

  /** Of one address, else of all effects. */
  setSoundVolume(volume: number, url?: string): void {
    if (url) {
      volumes.set(url, volume);
    } else {
      soundVolume = volume;
      for (const single of [...volumes.keys()]) if (single !== musicUrl) volumes.delete(single);
    }
    for (const channel of playing) channel.volume = mixer.volumeOf(channel.url);
  },

  /** Forgets the file; it is loaded again when it is next played. */
  destroySound(url: string): void {
    loader.clearRes(url);
  },
};

function setFocus(gained: boolean): void {
  focused = gained;
  if (!gained) {
    if (!music || music.isStopped) return;
    music.stop();
    pausedOnBlur = true;
    return;
  }
  soundOutput().wake();
  if (!pausedOnBlur || !music?.isStopped || musicMuted) return;
  pausedOnBlur = false;
  music.resume();
}

/** Sound follows the stage's focus and starts with the player's first touch. */
export function startSound(stage: EventDispatcher): void {
  stage.on(Events.Focus, soundManager, setFocus);
  if (typeof window === "undefined") return;
  const wake = () => soundOutput().wake(true);
  // A finger counts when it leaves the screen, a mouse when it presses. Before the game hears of the tap: its click sounds.
  window.addEventListener("pointerup", wake, true);
  window.addEventListener("pointerdown", (event) => event.pointerType === "mouse" && wake(), true);
  window.addEventListener("keydown", wake, true);
}

Loader.register("sound", ["mp3"], async (_url, fullUrl) => soundOutput().read(await fetchBytes(fullUrl)));
