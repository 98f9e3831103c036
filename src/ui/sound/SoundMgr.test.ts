/*
 * Checks SoundMgr together with the engine's sound manager, on a table of three sounds and made-up
 * file contents. The stored switches are cleared and read anew before each test, and all sound
 * stops after it. The number of the last music is static and outlives a test, so tests about music
 * ask for their own first.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CfgMgr } from "../../base";
import { setFetcher, soundManager, storage } from "../../engine";
import type { Tables } from "../../shared/tables";
import { SoundMgr } from "./SoundMgr";

const keys = ["SoundeMutedState", "MusicMutedState"];
const kept = () => keys.map((key) => storage.getItem(key));
/**
 * The address of the music that is playing, or null when there is no channel or it has stopped.
 */
const music = () => (soundManager.musicChannel?.isStopped === false ? soundManager.musicChannel.url : null);

beforeAll(() => {
  setFetcher(async () => new Uint8Array(16_000));
  // Has to come before SetTables: without tables there is no address, and so no sound.
  expect(SoundMgr.PlaySound(102)).toBeNull();
  const soundsConfig = { 102: { name: "click.mp3" }, 301: { name: "home.mp3" }, 302: { name: "login.mp3" } };
  CfgMgr.Ins.SetTables({ soundsConfig } as unknown as Tables);
});
beforeEach(() => {
  for (const key of keys) storage.removeItem(key);
  SoundMgr.Init();
});
afterEach(() => SoundMgr.StopAll());

it("is heard on a new device, and remembers what the player has muted", () => {
  expect(kept()).toEqual(["0", "0"]);
  SoundMgr.SetSoundMutedState(true);
  expect([kept(), SoundMgr.PlaySound(102)]).toEqual([["1", "0"], null]);
  SoundMgr.SetAllMutedState(true);
  // Changes the engine's switches behind SoundMgr's back, so only the stored values can bring the
  // muting back in Init.
  soundManager.soundMuted = soundManager.musicMuted = false;
  SoundMgr.Init();
  expect([SoundMgr.GetSoundMutedState(), SoundMgr.GetMusicMutedState()]).toEqual([true, true]);
});

it("plays nothing for a number without a sound, and says so", () => {
  const log = vi.spyOn(console, "info").mockReturnValue();
  // An unknown number must not fall through to the volume of all sounds; the 1 expected below
  // would otherwise be 0.1.
  SoundMgr.SetSoundVolume(0.1, 5);
  expect(SoundMgr.PlaySound(5)).toBeNull();
  expect(log).toHaveBeenCalledWith("soundsConfig不存在id=5");
  expect(SoundMgr.PlaySound(102)).toMatchObject({ url: "resources/Music/click.mp3", volume: 1 });
});

it("lets the music that plays go on, unless it is another one or forced to begin again", () => {
  SoundMgr.PlayMusic(301);
  const first = soundManager.musicChannel;
  SoundMgr.PlayMusic(301);
  expect(soundManager.musicChannel).toBe(first);
  SoundMgr.PlayMusic(301, 0, null, 0, true);
  expect(soundManager.musicChannel).not.toBe(first);
  SoundMgr.PlayMusic(302);
  expect(music()).toBe("resources/Music/login.mp3");
  // Stopping the channel directly leaves the remembered number at 302, so CheckBgMuisc still has
  // something to resume.
  soundManager.musicChannel!.stop();
  SoundMgr.CheckBgMuisc();
  expect(music()).toBe("resources/Music/login.mp3");
});

it("begins with the music that was asked for last when it is no longer muted", () => {
  SoundMgr.PlayMusic(302);
  SoundMgr.SteMusicMutedState(true);
  expect(music()).toBeNull();
  SoundMgr.SteMusicMutedState(false);
  expect(music()).toBe("resources/Music/login.mp3");
  SoundMgr.SteMusicMutedState(true);
  SoundMgr.PlayMusic(301);
  // Starting again while muted stays silent, but 301 is remembered and plays once the switch is
  // turned on.
  SoundMgr.RefPlayMusic();
  expect(music()).toBeNull();
  SoundMgr.SteMusicMutedState(false);
  expect(music()).toBe("resources/Music/home.mp3");
});

// Both ways end in Silence(false), since turning on either switch calls it.
it.each([
  ["is lifted", () => SoundMgr.Silence(false)],
  ["ends with a switch that is turned on", () => SoundMgr.SetSoundMutedState(false)],
])("a battle's silence %s: then the music is heard that was asked for meanwhile", (_, lift) => {
  SoundMgr.PlayMusic(302);
  SoundMgr.Silence(true);
  SoundMgr.PlayMusic(301);
  // The stored switches stay at "0": silence is never written to them.
  expect([music(), kept()]).toEqual([null, ["0", "0"]]);
  lift();
  expect([music(), SoundMgr.GetAllMutedState()]).toEqual(["resources/Music/home.mp3", false]);
});
