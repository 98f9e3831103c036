import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { Callback } from "../core/callback";
import { FrameLoop } from "../core/frame";
import { Address } from "./address";
import { Loader, loader, Missing, setFetcher } from "./loader";

interface Asked {
  url: string;
  arrive: (text: string) => void;
  fail: (error?: Error) => void;
}

/** Downloads on their way, in the order in which they began. */
let asked: Asked[];
const urls = () => asked.map(({ url }) => url);
const settle = () => new Promise((resolve) => setImmediate(resolve));

/** The value that a load ends with; `answers` keeps every call. */
let answers: unknown[];
const answer = () => new Callback(null, (value) => void answers.push(value));

beforeEach(() => {
  asked = [];
  answers = [];
  setFetcher(
    (url) =>
      new Promise((resolve, reject) => {
        asked.push({
          url,
          arrive: (text) => resolve(new TextEncoder().encode(text)),
          fail: (error = new Error("lost")) => reject(error),
        });
      }),
  );
});
afterEach(async () => {
  loader.clearUnLoaded();
  for (const { fail } of asked) fail(new Missing());
  await settle();
  loader.maxLoader = 5;
  loader.setRetryNum(1);
  vi.restoreAllMocks();
});

describe("loader", () => {
  it("knows what is only loaded ahead, until somebody wants to see it or what needs it", async () => {
    loader.load([{ url: "a/late.json", ahead: true }]);
    loader.load([{ url: "a/part.json", ahead: () => loader.isAhead("a/late.json") }]);
    const areAhead = () => ["a/late.json", "a/part.json"].map((url) => loader.isAhead(url));
    const before = areAhead();
    loader.load("a/late.json", answer());
    expect([before, areAhead()]).toEqual([
      [true, true],
      [false, false],
    ]);
  });

  it("brings a file once for all who ask, then from its cache, always later", async () => {
    loader.load("a/list.json", answer());
    loader.load("a/list.json", answer());
    expect(urls()).toEqual(["a/list.json"]);
    asked[0].arrive("[1, 2]");
    expect(answers).toEqual([]);
    await settle();
    expect(answers).toEqual([
      [1, 2],
      [1, 2],
    ]);
    expect(loader.getRes("a/list.json")).toEqual([1, 2]);

    loader.load("a/list.json", answer());
    expect(answers).toHaveLength(2);
    await settle();
    expect([answers.length, asked.length]).toEqual([3, 1]);
    loader.clearRes("a/list.json");
    expect(loader.getRes("a/list.json")).toBeNull();
  });

  it("answers a list with whether all arrived, and tells its progress", async () => {
    vi.spyOn(console, "warn").mockImplementation(() => {});
    const progress: number[] = [];
    loader.load(
      [{ url: "b/1.txt" }, { url: "b/2.txt" }],
      answer(),
      new Callback(null, (share) => void progress.push(share)),
    );
    asked[1].arrive("two");
    await settle();
    asked[0].fail(new Missing("404"));
    await settle();
    expect([answers, progress, loader.getRes("b/2.txt")]).toEqual([[false], [0.5, 1], "two"]);
    expect(console.warn).toHaveBeenCalledExactlyOnceWith(expect.stringContaining("b/1.txt"));

    loader.load([], answer());
    await settle();
    expect(answers).toEqual([false, true]);
  });

  it("tries again with pauses, as often as told, then answers nothing", async () => {
    vi.spyOn(console, "warn").mockImplementation(() => {});
    loader.setRetryNum(2);
    loader.load("c.txt", answer());
    for (const tries of [1, 2, 3]) {
      expect(asked).toHaveLength(tries);
      asked[tries - 1].fail();
      await settle();
      FrameLoop.advance(1000);
    }
    expect([asked.length, answers]).toEqual([3, [null]]);
  });

  it("keeps the parallel limit, larger priorities first, those without one before them, and ahead at last", async () => {
    loader.maxLoader = 1;
    loader.load("d/now.txt");
    loader.load([{ url: "d/ahead.txt", ahead: true }]);
    loader.load("d/low.txt", null, null, undefined, 1);
    loader.load("d/high.txt", null, null, undefined, 2);
    loader.load("d/first.txt");
    loader.load("d/low.txt", null, null, undefined, 3);
    expect([loader.running, loader.queued]).toEqual([1, 4]);
    for (let i = 0; i < 5; i++) {
      asked[i].arrive("");
      await settle();
    }
    expect(urls()).toEqual(["d/now.txt", "d/first.txt", "d/low.txt", "d/high.txt", "d/ahead.txt"]);
  });

  it("stops at a limit of 0, starts one by hand and goes on with a new limit", () => {
    vi.spyOn(console, "warn").mockImplementation(() => {});
    loader.maxLoader = 0;
    for (const name of ["1", "2", "3"]) loader.load(`e/${name}.txt`);
    expect(asked).toHaveLength(0);
    loader.next();
    expect(urls()).toEqual(["e/1.txt"]);
    loader.maxLoader = 5;
    expect(asked).toHaveLength(3);
  });

  it("takes back what has not begun, but not from somebody who waits", async () => {
    loader.maxLoader = 0;
    loader.load("f/idle.txt");
    loader.load("f/wanted.txt");
    loader.load("f/wanted.txt", answer());
    loader.cancelLoadByUrl("f/idle.txt");
    loader.cancelLoadByUrl("f/wanted.txt");
    await settle();
    expect(loader.queued).toBe(1);
    loader.clearUnLoaded();
    await settle();
    expect([loader.queued, answers]).toEqual([0, [null]]);
  });

  it("lets kinds load what they need, even when all downloads are at work on the like", async () => {
    Loader.register("clip", ["two.mc"], async (url) => {
      const part = url.replace("two.mc", "txt");
      await new Promise<void>((done) => loader.load(part, new Callback(null, done)));
      return { part: loader.getRes(part) };
    });
    loader.maxLoader = 1;
    loader.load([{ url: "g/a.two.mc" }, { url: "g/b.two.mc" }], answer());
    for (let i = 0; i < 2; i++) {
      asked[i].arrive(`part ${i}`);
      await settle();
    }
    expect(answers).toEqual([true]);
    expect(loader.getRes("g/b.two.mc")).toEqual({ part: "part 1" });
  });

  it("knows a resource under further addresses and by its id", () => {
    Address.ids.x1 = "h/pic.png";
    loader.cacheRes("h/pic.png", "picture");
    loader.cacheRes("h/alias.png", loader.getRes("res://x1"));
    expect(loader.getRes("h/alias.png")).toBe("picture");
  });
});
