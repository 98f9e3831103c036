import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { mp3Head } from "../../shared/mp3";
import { sampleRate } from "../../shared/sound";
import { Callback } from "../core/callback";
import { EventDispatcher, Events } from "../core/events";
import { FrameLoop } from "../core/frame";
import { loader, setFetcher } from "../io/loader";
import { soundManager, startSound } from "./sound";

/** A second of silence. */
const file = mp3Head(sampleRate, 0);

const stage = new EventDispatcher();
startSound(stage);
const settle = () => new Promise((resolve) => setImmediate(resolve));
const done = vi.fn();
const whenDone = new Callback(null, done);

beforeEach(() => {
  setFetcher(async () => file);
  done.mockClear();
});
afterEach(() => {
  soundManager.stopAll();
  Object.assign(soundManager, { muted: false, soundMuted: false, musicMuted: false });
  stage.event(Events.Focus, true);
  loader.clearRes("hit.mp3");
});

it.each([
  { loops: undefined, start: 0, seconds: 1 },
  { loops: 1, start: 0.5, seconds: 0.5 },
  { loops: 3, start: 0.5, seconds: 2.5 },
  { loops: 0, start: 0, seconds: Number.POSITIVE_INFINITY },
])("waits for its file, then $loops loops from $start take $seconds s", async ({ loops, start, seconds }) => {
  const channel = soundManager.playSound("hit.mp3", loops, whenDone, null, start)!;
  FrameLoop.step(5000);
  expect(channel.isStopped).toBe(false);
  await settle();
  FrameLoop.step(Math.min(seconds, 100) * 1000 - 10);
  expect([channel.isStopped, done.mock.calls.length]).toEqual([false, 0]);
  FrameLoop.step(10);
  const ends = Number.isFinite(seconds);
  expect([channel.isStopped, done.mock.calls.length]).toEqual([ends, ends ? 1 : 0]);
});

it("plays nothing without an address, while muted, or once without focus", () => {
  const { playSound } = soundManager;
  expect(playSound("")).toBeNull();
  soundManager.muted = true;
  expect(playSound("hit.mp3")).toBeNull();
  soundManager.muted = false;
  stage.event(Events.Focus, false);
  expect(playSound("hit.mp3")).toBeNull();
  expect(playSound("hit.mp3", 0)).not.toBeNull();
  stage.event(Events.Focus, true);

  soundManager.playMusic("song.mp3");
  soundManager.soundMuted = true;
  expect(playSound("hit.mp3")).toBeNull();
  expect(playSound("song.mp3")).not.toBeNull();
  soundManager.musicMuted = true;
  expect(soundManager.playMusic("song.mp3")).toBeNull();
  expect(soundManager.musicChannel).toBeNull();
});

it("stops what is muted; its channel can play again", async () => {
  const rain = soundManager.playSound("rain.mp3", 0)!;
  const music = soundManager.playMusic("song.mp3")!;
  await settle();
  soundManager.soundMuted = true;
  expect([rain.isStopped, music.isStopped]).toEqual([true, false]);
  soundManager.musicMuted = true;
  music.play();
  expect([music.isStopped, soundManager.musicChannel]).toEqual([true, music]);
  soundManager.musicMuted = false;
  music.play();
  expect(music.isStopped).toBe(false);
});

it("pauses the music without focus and goes on where it was, unless it is muted by then", async () => {
  const music = soundManager.playMusic("song.mp3", 1, whenDone)!;
  await settle();
  FrameLoop.step(600);
  stage.event(Events.Focus, false);
  FrameLoop.step(5000);
  soundManager.musicMuted = true;
  stage.event(Events.Focus, true);
  expect(music.isStopped).toBe(true);
  soundManager.musicMuted = false;
  stage.event(Events.Focus, true);
  FrameLoop.step(390);
  expect([music.isStopped, done.mock.calls.length]).toEqual([false, 0]);
  FrameLoop.step(10);
  expect(done).toHaveBeenCalledOnce();
});

it("has one music; stops and sets volumes by address, by kind or all", () => {
  const first = soundManager.playMusic("song.mp3")!;
  const music = soundManager.playMusic("other.mp3")!;
  const hit = soundManager.playSound("hit.mp3")!;
  const rain = soundManager.playSound("rain.mp3", 0)!;
  expect([first.isStopped, music.isStopped]).toEqual([true, false]);

  soundManager.setSoundVolume(0.5, "hit.mp3");
  soundManager.setSoundVolume(0.25, "other.mp3");
  expect([hit.volume, rain.volume, music.volume]).toEqual([0.5, 1, 0.25]);
  soundManager.setSoundVolume(0.75);
  expect([hit.volume, rain.volume, music.volume]).toEqual([0.75, 0.75, 0.25]);
  soundManager.setSoundVolume(1);

  soundManager.stopSound("hit.mp3");
  expect([hit.isStopped, rain.isStopped]).toEqual([true, false]);
  soundManager.stopAllSound();
  expect([rain.isStopped, music.isStopped]).toEqual([true, false]);
  soundManager.stopSound("other.mp3");
  expect([music.isStopped, soundManager.musicChannel]).toEqual([true, null]);
});
