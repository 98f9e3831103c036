import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import type { UiComponent, UiObject } from "../../engine";
import { registerWindows, UIMgr } from "../../ui";
import { frames, press, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { startItems } from "../common/fixture";
import heroes from "../hero/roster/MainHeroView.ui";
import { BuyBoxView } from "./BuyBoxView";
import layout from "./BuyBoxView.ui";
import { BuyData, BuyType } from "./BuyData";

const windows = UIMgr.Instance;
const name = "BuyBoxView";
const gold = { type: 2, id: 0, count: 12_000 };
const diamonds = { type: 3, id: 0, count: 60 };

beforeAll(() => {
  startItems();
  registerWindows({ BuyBoxView });
  servePackages(pieces, layout, heroes);
});
beforeEach(() => void vi.spyOn(console, "warn").mockReturnValue());
afterEach(async () => {
  windows.CloseWin(name);
  await frames(30);
  vi.restoreAllMocks();
});

const part = (path: string) =>
  (windows.GetWin(name)!.viewIns!.getChild("AnimNode") as UiComponent).getChildByPath(path) as UiObject;
const choose = async (path: string) => {
  press(part(path));
  await frames(20);
};
const opened = async () => {
  while (!windows.CheckViewIsOpenAndLoadOver(name)) await frames();
  await frames(40);
};
const shown = () =>
  ["HeroBuyNode", "BuyTipsNode", "BuyMinTipsNode", "VoucherNode", "LotteryCheckNode"].filter(
    (node) => part(node).visible,
  );

it("stays open when the player cannot pay, and closes once something is bought", async () => {
  const buy = vi.fn().mockReturnValueOnce(false);
  windows.OpenWin(name, new BuyData(BuyType.CommItemBuy, "buy", gold, diamonds, buy));
  await opened();
  expect([shown(), part("BuyTipsNode.Count").text]).toEqual([["BuyTipsNode"], "gold X12.0K"]);
  expect(part("BuyTipsNode.BuyBtn.Txt").text).toBe("60");
  await choose("BuyTipsNode.BuyBtn");
  expect(windows.CheckViewIsOpen(name)).toBe(true);
  // Two quick taps buy once.
  void choose("BuyTipsNode.BuyBtn");
  await choose("BuyTipsNode.BuyBtn");
  expect([buy.mock.calls.length, windows.CheckViewIsOpen(name)]).toEqual([2, false]);
});

it("shows a hero by his card, with what he is sold for", async () => {
  const hero = { type: 8, id: 101, count: 20 };
  windows.OpenWin(name, new BuyData(BuyType.HeroBuy, "hero", hero, diamonds, vi.fn()));
  await opened();
  const texts = ["NameTxt", "HeroCard.AnimNode.UpperLayer.HeroCount", "HeroBuyBtn.Txt"];
  expect([shown(), texts.map((path) => part(`HeroBuyNode.${path}`).text)]).toEqual([
    ["HeroBuyNode"],
    ["hero 101", "X20", "60"],
  ]);
  await choose("HeroBuyNode.HeroBuyBtn");
  expect(windows.CheckViewIsOpen(name)).toBe(false);
});

it("asks the next question in the same window, and gives it the answers", async () => {
  const former = vi.fn();
  windows.OpenWin(name, new BuyData(BuyType.MinBuy, "level", null, diamonds, former, "one level"));
  await opened();
  expect([shown(), part("BuyMinTipsNode.MinDesc").text]).toEqual([["BuyMinTipsNode"], "one level"]);
  const [clickFun, clickCancelFun] = [vi.fn(), vi.fn()];
  const voucher = { moneyType: 3, VoucherId: 0, num1: 30, title1: "spend", title2: "?" };
  const ask = async (cancelText?: string) => {
    windows.OpenWin(name, { buyType: BuyType.Voucher, ...voucher, clickFun, clickCancelFun, cancelText });
    await frames(2);
    return part("VoucherNode.CancelBtn.Txt").text;
  };
  expect([await ask("pay"), await ask()]).toEqual(["pay", "取 消"]);
  expect([shown(), part("VoucherNode.num1").text]).toEqual([["VoucherNode"], "X30"]);
  // A finger that goes on tapping has not read it.
  for (let taps = 0; taps < 3; taps++) await choose("VoucherNode.CancelBtn");
  expect(clickCancelFun).not.toHaveBeenCalled();
  await frames(10);
  await choose("VoucherNode.CancelBtn");
  expect([former, clickFun, clickCancelFun].map(({ mock }) => mock.calls.length)).toEqual([0, 0, 1]);
  expect(windows.CheckViewIsOpen(name)).toBe(false);
});
