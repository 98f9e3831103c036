/*
 * Steps the lottery window through its arrival frame by frame and checks at chosen moments which
 * cards lie there, who has the stage and whether taps count. Each test opens the window with
 * made-up results, waits until it has loaded and then alternates waits and taps. The waits are cut
 * to the delays in the view, so other delays there need other numbers here.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CFG, CfgMgr } from "../../base";
import { tap, type UiComponent } from "../../engine";
import type { Tables } from "../../shared/tables";
import { registerWindows, SpineAnimMgr, UIMgr } from "../../ui";
import { frames, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { startItems } from "../common/fixture";
import { LotteryModel } from "./LotteryModel";
import type { LotteryShowData } from "./LotteryShowData";
import { LotteryShowView } from "./LotteryShowView";
import layout from "./LotteryShowView.ui";

const windows = UIMgr.Instance;
const name = "LotteryShowView";
/**
 * The second number must be the effect the view plays for a rare hero, or no light is counted.
 */
const [frame, highlight] = [16, 53];
const chest = 9998;

/** Lights of rare heroes. None ever comes: nobody waits for them. */
let lights = 0;

beforeAll(() => {
  startItems();
  // Without configured pools the view finds none for these results, so its draw buttons stay
  // hidden.
  CfgMgr.Ins.SetTables({ ...CFG, lotterytypeConfig: {} } as unknown as Tables);
  registerWindows({ LotteryShowView });
  servePackages(pieces, layout);
});
beforeEach(() => {
  lights = 0;
  // Other effects report themselves loaded within the call, before their number is returned.
  vi.spyOn(SpineAnimMgr, "PlaySpAnim").mockImplementation((effect, _parent, loaded) => {
    if (effect === highlight) lights++;
    else loaded?.();
    return lights + 1;
  });
});
afterEach(async () => {
  windows.CloseWin(name);
  // Lets the closing run out while the mocks still stand.
  await frames(30);
  vi.restoreAllMocks();
});

const results = (awardTypes: readonly number[], from?: number): LotteryShowData[] =>
  awardTypes.map((awardType) => ({
    id: chest,
    chest: from,
    lotteryAwardList: { awardType, award: { type: 8, id: awardType === 1 ? 101 : 102, count: 5, prop: [] } },
  }));
const view = () => windows.GetWin(name)!.viewIns!;
const part = (path: string) =>
  view().getChildByPath(["AnimNode.tenLotteryNode", path].filter(Boolean).join(".")) as UiComponent;
const shown = () =>
  Array.from({ length: 10 }, (_, i) => part(`tenComm.n${i + 1}`).scaleX > 0).lastIndexOf(true) + 1;
/**
 * Rounds up to whole frames: 150 ms become 10 frames, 160 ms.
 */
const wait = (ms: number) => frames(Math.ceil(ms / frame));

async function reveal(awardTypes: readonly number[], from?: number): Promise<void> {
  windows.OpenWin(name, results(awardTypes, from));
  while (!windows.CheckViewIsOpenAndLoadOver(name)) await frames();
}

it("lays ten cards down one by one, and takes taps once all lie there", async () => {
  await reveal(Array(10).fill(1));
  await wait(150);
  expect(shown()).toBe(0);
  // Cards start at 200, 300, 400 and 500 ms, so four are out by now; the tenth starts at 1100 and
  // lands 100 ms later.
  await wait(400);
  expect([shown(), view().touchable]).toEqual([4, false]);
  await wait(750);
  expect([shown(), view().touchable, view().getChild("Tips")!.visible]).toEqual([10, true, true]);
  expect(part("tenComm.tenBtn1").visible).toBe(false);
});

it("stops for a rare hero, who has the stage for himself", async () => {
  await reveal([1, 2, 1]);
  await wait(500);
  expect([lights, part("tenComm").visible, part("tenBigShowItem").visible]).toEqual([1, false, false]);
  // The rare card came at 300 ms and its bean bursts 1600 later, at 1900. He leaves at 3200, rests
  // 500 ms and lands by 3800; only then does the clock bring the third card.
  await wait(1500);
  expect([shown(), part("tenBigShowItem").visible]).toEqual([2, true]);
  await wait(1250);
  expect([part("tenComm").visible, part("tenBigShowItem").visible]).toEqual([true, false]);
  await wait(500);
  expect(shown()).toBe(2);
  await wait(400);
  expect([shown(), view().touchable]).toEqual([3, true]);
});

it("goes faster for who taps, but misses no rare hero", async () => {
  await reveal([1, 1, 1, 1, 1, 2]);
  const hurry = () => tap({ x: 5, y: 5 });
  await wait(220);
  // Only the first card is out. At six times the speed the next 100 ms count for 600, enough to
  // reach the sixth card, due at 700.
  hurry();
  await wait(100);
  expect([shown(), lights]).toEqual([6, 1]);
  hurry();
  expect(part("tenBigShowItem").visible).toBe(true);
  // He was the last card, so the end follows 750 ms after this tap, not at once.
  hurry();
  expect([part("tenBigShowItem").visible, view().touchable]).toEqual([false, false]);
  await wait(900);
  expect(view().touchable).toBe(true);
});

it("lets the cards behind a rare hero wait for him, however long a frame takes", async () => {
  await reveal([1, 2, 1, 1]);
  // The first card is out after 231 ms. After the tap a frame of 33 ms counts for 198, so the
  // second and third cards fall due in the same frame.
  await frames(7, 33);
  tap({ x: 5, y: 5 });
  await frames(4, 33);
  expect([lights, part("tenComm").visible, view().touchable]).toEqual([1, false, false]);
  await frames(55, 33);
  expect([shown(), part("tenBigShowItem").visible]).toEqual([2, true]);
  await frames(70, 33);
  expect([shown(), view().touchable]).toEqual([4, true]);
});

it("stays for who goes on tapping, and no page draws behind it before the finger rests", async () => {
  await reveal([1, 1]);
  await wait(450);
  const isOpen = () => windows.CheckViewIsOpen(name);
  // Every refused tap starts the wait anew: pauses of 300 and 400 ms never suffice, though
  // together they are far longer than the 470 that do.
  for (const pause of [300, 300, 300, 400, 470]) {
    expect([view().touchable, isOpen()]).toEqual([true, true]);
    tap({ x: 5, y: 5 });
    await wait(pause);
  }
  tap({ x: 5, y: 5 });
  const draws = [];
  for (const pause of [300, 300, 400, 470]) {
    await wait(pause);
    draws.push(LotteryModel.Ins.CanDraw());
  }
  expect([isOpen(), draws]).toEqual([false, [false, false, false, true]]);
});

it("turns a single card once, also when its light comes after everybody's patience", async () => {
  let arrive: (() => void) | null | undefined;
  vi.spyOn(SpineAnimMgr, "PlaySpAnim").mockImplementation((_effect, _parent, loaded) => {
    // Keeps the first callback, that of the light which starts the turn; the second light brings
    // none.
    arrive ??= loaded;
    return 1;
  });
  vi.spyOn(LotteryModel.Ins, "GetEffData").mockReturnValue([1, 2]);
  await reveal([2]);
  const turn = vi.spyOn((view().getChild("AnimNode") as UiComponent).getTransition("RotaAni")!, "play");
  // Patience ends after 3000 ms and turns the card. The light that comes now must not start
  // another 650 ms towards a second turn.
  await wait(3100);
  arrive!();
  await wait(1000);
  expect(turn).toHaveBeenCalledOnce();
});

it("begins with the chest, which a tap opens at once, and lays few cards around the middle", async () => {
  const places = () => [1, 2].map((number) => part(`tenComm.n${number}`).x);
  await reveal([1, 1], 2);
  await wait(1000);
  expect([part("").visible, view().touchable]).toEqual([false, false]);
  await wait(1500);
  const [left, right] = places();
  // Both places lie equally far from 352, the middle.
  expect([shown(), view().touchable, left + right]).toEqual([2, true, 704]);
  windows.OpenWin(name, results([1, 1], 1));
  await frames(2);
  expect(part("").visible).toBe(false);
  tap({ x: 5, y: 5 });
  expect(part("").visible).toBe(true);
});
