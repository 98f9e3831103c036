import { beforeEach, expect, it, vi } from "vitest";
import { Missing, Node2D, setFetcher, stage } from "../engine";
import { frames } from "./fixture";
import { LoadingMask } from "./LoadingMask";

/** Each animation takes 0.1 seconds. */
const animation = { bones: { root: { translate: [{}, { time: 0.1 }] } } };
const skeleton = {
  bones: [{ name: "root" }],
  animations: { cover: animation, hold: animation, reveal: animation },
  atlas: { pages: [], regions: {} },
};
const wholeStep = 8;

let log: string[];
const note = (what: string) => () => void log.push(what);
const isUp = () => stage.numChildren > 0;

beforeEach(() => {
  log = [];
  setFetcher(async (url) => {
    if (url.endsWith("lost.json")) throw new Missing(url);
    return new TextEncoder().encode(JSON.stringify(url.endsWith(".skel") ? skeleton : {}));
  });
});

it("covers the screen, lets the scene change, and opens again", async () => {
  LoadingMask.Start(null, null, note("covered"), note("closed"));
  await frames(3);
  expect([isUp(), log]).toEqual([true, []]);
  await frames(wholeStep);
  expect([isUp(), log]).toEqual([true, ["covered"]]);
  await frames(wholeStep);
  expect([isUp(), log]).toEqual([false, ["covered", "closed"]]);
});

it.each([
  ["scene.json", true],
  ["lost.json", false],
])("stays closed until %s has been tried, and as long as it is asked to", async (url, isThere) => {
  LoadingMask.Start([url], (success) => log.push(`loaded ${success}`), note("covered"), note("closed"), 400);
  await frames(2 * wholeStep);
  expect(log).toEqual([`loaded ${isThere}`, "covered"]);
  // The next change comes while the screen is covered.
  LoadingMask.Start(null, null, note("covered again"), note("closed again"), -1);
  expect(log.slice(2)).toEqual(["covered again"]);
  await frames(60);
  expect(isUp()).toBe(true);
  LoadingMask.Close(0, note("closed by another"));
  LoadingMask.Close();
  await frames(wholeStep);
  expect([isUp(), log.slice(3)]).toEqual([false, ["closed by another"]]);
  LoadingMask.Close(0, note("never"));
  expect(log).toHaveLength(4);
  vi.restoreAllMocks();
});

it("waits for the one window that it is kept for, but not for ever", async () => {
  const open = (latest: number) => {
    LoadingMask.Start(null, null, null, null, -1);
    LoadingMask.Keep(latest);
    LoadingMask.Close();
  };
  open(10_000);
  await frames(5 * wholeStep);
  expect(isUp()).toBe(true);
  LoadingMask.Release();
  LoadingMask.Close();
  await frames(2 * wholeStep);
  expect(isUp()).toBe(false);
  open(400);
  await frames(8 * wholeStep);
  expect(isUp()).toBe(false);
});

it("goes behind a layer that has something to tell, for this time", async () => {
  const layers = stage.addChild(new Node2D());
  const [below, telling] = [new Node2D(), new Node2D()];
  for (const layer of [below, telling]) layers.addChild(layer);
  const order = () => [stage.numChildren, layers.numChildren, layers.getChildIndex(telling)];
  LoadingMask.GoBehind(telling);
  const orders = [order()];
  LoadingMask.Start(null, null, null, null, -1);
  orders.push(order());
  for (let time = 0; time < 2; time++) LoadingMask.GoBehind(telling);
  orders.push(order());
  LoadingMask.Close();
  await frames(4 * wholeStep);
  orders.push(order());
  layers.destroy();
  expect(orders).toEqual([
    [1, 2, 1],
    [2, 2, 1],
    [1, 3, 2],
    [1, 2, 1],
  ]);
});
