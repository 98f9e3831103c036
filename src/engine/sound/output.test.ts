/*
 * Plays sounds through the real sound manager on a fake audio context, which records when sources
 * start and how their volume is ramped. The sound system is started once for the whole file, so
 * the tests share its state and their order matters: the first needs a page that hasn't been
 * touched, and the later ones rely on that touch.
 */
import { expect, it, vi } from "vitest";
import { mp3Head } from "../../shared/mp3";
import { sampleRate } from "../../shared/sound";
import { EventDispatcher } from "../core/events";
import { setFetcher } from "../io/loader";
import { soundManager, startSound } from "./sound";

/**
 * Sources in the order they started, each with the offset into the sound at which it began.
 */
const started: { source: FakeSource; at: number }[] = [];
/** What a browser makes of any file. */
let decodedSeconds = 1;

class FakeSource {
  playbackRate = { value: 1 };
  loop = false;
  loopStart = 0;
  loopEnd = 0;
  start = (_when: number, from: number) => void started.push({ source: this, at: from });
  stop = vi.fn();
  connect = () => new FakeGain();
}

class FakeGain {
  static faded: number[][] = [];
  gain = {
    value: 1,
    cancelScheduledValues: () => {},
    setValueAtTime: () => {},
    // Keeps the target volume and the time at which it is to be reached.
    linearRampToValueAtTime: (value: number, time: number) => void FakeGain.faded.push([value, time]),
  };
  connect = (next: unknown) => next;
  disconnect = () => {};
}

class FakeLimiter extends FakeGain {
  threshold = { value: 0 };
  knee = { value: 0 };
  ratio = { value: 0 };
  attack = { value: 0 };
  release = { value: 0 };
}

/** As browsers have it: resuming waits until the player has touched the page. */
class FakeContext {
  static touched = false;
  static wakings = 0;
  state = "suspended";
  /**
   * The clock stands still, so expected times are 5 plus a duration.
   */
  currentTime = 5;
  createGain = () => new FakeGain();
  createDynamicsCompressor = () => new FakeLimiter();
  createBufferSource = () => new FakeSource();
  decodeAudioData = async () => ({ duration: decodedSeconds });
  resume = () => {
    FakeContext.wakings++;
    // Before the touch the promise stays pending; it doesn't reject.
    return FakeContext.touched ? Promise.resolve() : new Promise(() => {});
  };
}

const page = new EventTarget();
// Both globals have to be in place before `startSound` runs below.
vi.stubGlobal("AudioContext", FakeContext);
vi.stubGlobal("window", page);
setFetcher(async () => new Uint8Array(1));
startSound(new EventDispatcher());
/**
 * Lets the pending promise steps of loading and decoding finish before a test looks at the
 * results.
 */
const settle = () => new Promise((resolve) => setImmediate(resolve));

it("drops short sounds until the first touch, which itself may sound", async () => {
  expect(soundManager.playSound("hit.mp3")).toBeNull();
  expect(soundManager.playMusic("song.mp3")).not.toBeNull();
  expect(soundManager.playSound("hit.mp3")).toBeNull();
  expect(FakeContext.wakings).toBe(0);
  await settle();
  // Only the music was kept; neither short sound is played late.
  expect(started.map(({ source }) => source.loop)).toEqual([true]);

  page.addEventListener("pointerup", () => void soundManager.playSound("hit.mp3", 3, null, null, 0.25));
  FakeContext.touched = true;
  page.dispatchEvent(new Event("pointerup"));
  await settle();
  const { source, at } = started[1];
  expect([source.loop, at]).toEqual([true, 0.25]);
  // Three rounds of one second, less the 0.25 skipped at the start, leave 2.75 seconds from the
  // clock's 5.
  expect(source.stop).toHaveBeenCalledExactlyOnceWith(5 + 2.75);
});

it.each([
  { browser: "cuts off", seconds: 2, start: 0 },
  { browser: "leaves in", seconds: 2.07, start: 0.05 },
])(
  "starts and loops at the sound when the browser $browser the silence around it",
  async ({ seconds, start }) => {
    decodedSeconds = seconds;
    setFetcher(async () => mp3Head(2 * sampleRate, 0));
    // The length in the address gives each case a file of its own, so the second isn't served what
    // the first loaded.
    soundManager.playSound(`${seconds}.mp3`, 0, null, null, 0.5);
    await settle();
    const { source, at } = started.at(-1)!;
    // The requested 0.5 counts from where the sound begins: 0.05 of leading silence makes it 0.55.
    expect(at).toBeCloseTo(start + 0.5, 3);
    expect([source.loopStart, source.loopEnd].map((time) => time.toFixed(2))).toEqual(
      [start, start + 2].map((time) => time.toFixed(2)),
    );
  },
);

it("lets one music fade while the next comes up", async () => {
  soundManager.stopAll();
  soundManager.playMusic("song.mp3");
  await settle();
  // Forgets the ramps of the first song, so that only the change to the next is compared.
  FakeGain.faded.length = 0;
  soundManager.playMusic("other.mp3");
  await settle();
  // The old music goes to 0 and the new one to 1, both by 6, one second after the clock's 5.
  expect(FakeGain.faded).toEqual([
    [0, 6],
    [1, 6],
  ]);
  // The old source is stopped when its fade ends, not when the change begins.
  expect(started.at(-2)!.source.stop).toHaveBeenCalledExactlyOnceWith(6);
});
