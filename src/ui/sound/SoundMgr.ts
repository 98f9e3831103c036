import { CFG, glog, LocalCache } from "../../base";
import { Callback, type SoundChannel, soundManager, stage } from "../../engine";
import { noiseNumbers } from "../../shared/soundNumbers";

type Completion = (() => void) | null;

const folder = "resources/Music/";
/** Whether the device is silent, for all its accounts: "1" or "0". */
const soundKey = "SoundeMutedState";
const musicKey = "MusicMutedState";
const none = -1;
/** How far noises stray from their pitch. */
const stray = 0.03;

/** Sounds and music by their numbers in `soundsConfig`. */
export class SoundMgr {
  /** The music that plays, or will when it is no longer muted. */
  private static _bgId = none;

  static Init(): void {
    this.SetSoundMutedState(LocalCache.GetItemNoPlayId(soundKey) === "1");
    this.SteMusicMutedState(LocalCache.GetItemNoPlayId(musicKey) === "1");
  }

  /** Nothing before the game tables are there, "" for a number without a sound. */
  static GetUrl(id: number): string | undefined {
    const sounds = CFG?.soundsConfig;
    if (!sounds) return undefined;
    if (sounds[id]) return folder + sounds[id].name;
    glog.Log(`soundsConfig不存在id=${id}`);
    return "";
  }

  // Sounds

  /** Without a count it plays once, with 0 for ever. */
  static PlaySound(
    id: number,
    loops?: number,
    complete: Completion = null,
    soundClass?: unknown,
    startTime = 0,
  ): SoundChannel | null {
    const url = this.GetUrl(id);
    if (!url) return null;
    const rate = noiseNumbers.has(id) ? 1 + stray * (2 * Math.random() - 1) : 1;
    return soundManager.playSound(url, loops, callback(complete), soundClass, startTime, rate);
  }

  static StopSound(id: number): void {
    const url = this.GetUrl(id);
    if (url) soundManager.stopSound(url);
  }

  /** Forgets the file. */
  static DestroySound(id: number): void {
    const url = this.GetUrl(id);
    if (url) soundManager.destroySound(url);
  }

  static StopAllSound(): void {
    soundManager.stopAllSound();
  }

  /** Music too. */
  static StopAll(): void {
    soundManager.stopAll();
  }

  /** From 0 to 1: of one sound or music, else of all sounds. */
  static SetSoundVolume(volume: number, id?: number): void {
    const url = id === undefined ? undefined : this.GetUrl(id);
    if (url || id === undefined) soundManager.setSoundVolume(volume, url);
  }

  // Music

  /** Music plays for ever. The music that plays already goes on, unless forced to begin again. */
  static PlayMusic(id: number, _loops = 0, complete: Completion = null, startTime = 0, forced = false): void {
    const url = this.GetUrl(id);
    if (!forced && soundManager.musicChannel && (url === undefined || id === this._bgId)) return;
    this._bgId = id;
    soundManager.playMusic(url ?? "", 0, callback(complete), startTime);
  }

  /** Begins the music again, after an advert for instance. */
  static RefPlayMusic(): void {
    soundManager.playMusic(this.GetUrl(this._bgId) ?? "");
  }

  /** Goes on with music that the host has stopped by itself. */
  static CheckBgMuisc(_result?: unknown): void {
    if (this._bgId !== none && stage.isFocused) soundManager.musicChannel?.resume();
  }

  static StopMusic(): void {
    soundManager.stopMusic();
  }

  // Muting

  static GetAllMutedState(): boolean {
    return soundManager.muted;
  }

  static GetSoundMutedState(): boolean {
    return soundManager.soundMuted;
  }

  static GetMusicMutedState(): boolean {
    return soundManager.musicMuted;
  }

  static SetAllMutedState(muted: boolean): void {
    this.SetSoundMutedState(muted);
    this.SteMusicMutedState(muted);
  }

  static SetSoundMutedState(muted: boolean): void {
    soundManager.soundMuted = muted;
    if (!muted) this.Silence(false);
    remember(soundKey, muted);
  }

  static SteMusicMutedState(muted: boolean): void {
    soundManager.musicMuted = muted;
    if (!muted) this.Silence(false);
    remember(musicKey, muted);
  }

  /** Everything at once, in a battle: until that lifts it or a switch is turned on. Nothing remembers it. */
  static Silence(silent: boolean): void {
    soundManager.muted = silent;
    if (silent || soundManager.musicMuted || this._bgId === none) return;
    // Music that was asked for while it was muted has no channel yet.
    if (soundManager.musicChannel) soundManager.musicChannel.resume();
    else this.PlayMusic(this._bgId);
  }
}

const callback = (complete: Completion) => complete && new Callback(null, complete);

const remember = (key: string, muted: boolean) => LocalCache.SetItemNoPlayId(key, muted ? "1" : "0");
