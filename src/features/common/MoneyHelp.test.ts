import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { EventSystem, GameEvent } from "../../base";
import { BagModel } from "../bag/BagModel";
import { PlayerModel } from "../player/PlayerModel";
import { startItems } from "./fixture";
import { GetUpLvConsumeList, type ItemNumData } from "./ItemNumData";
import {
  CheckConsume,
  GetAwardConCount,
  GetFreeCount,
  GetHbCount,
  GetPriceTxt,
  NumTOKMA,
  NumTOMA,
} from "./MoneyHelp";

beforeAll(startItems);

it.each([
  [undefined, "0"],
  [-50000, "-50000"],
  [9999, "9999"],
  [10000, "10.0K"],
  [12345, "12.3K"],
  [99999, "99.9K"],
  [123456, "123K"],
  [9999999, "9999K"],
  [10000000, "10.0M"],
  [123456789, "123M"],
  [10000000000, "10.0B"],
  [12345000000000, "12345B"],
])("%s is short for %s", (num, text) => {
  expect(NumTOKMA(num)).toBe(text);
});

it("keeps all digits below ten millions where they count", () => {
  expect([NumTOMA(9999999), NumTOMA(12000000)]).toEqual(["9999999", "12.0M"]);
});

describe("costs", () => {
  const notices: string[] = [];
  const cost = (type: number, count: number, id = 0) => ({ type, id, count });
  beforeEach(() => {
    notices.length = 0;
    EventSystem.AddEvent(GameEvent.Event_FlutterText_Add, notices, (_kind, text) => notices.push(text));
    PlayerModel.Ins.playerData.SetMoneyValue(2, 600);
    vi.spyOn(BagModel.Ins, "GetItemIdDataCount").mockReturnValue(2);
  });
  afterEach(() => {
    EventSystem.RemoveCallerEvent(notices);
    PlayerModel.Ins.Clear();
    vi.restoreAllMocks();
  });

  it("tell the first thing that is missing", () => {
    expect(CheckConsume([cost(2, 500), cost(6, 3, 30001)], true)).toBe(false);
    expect(CheckConsume([cost(2, 700), cost(6, 3, 30001)], true)).toBe(false);
    expect(notices).toEqual(["消耗材料不足", "no gold"]);
    expect(CheckConsume([], true)).toBe(true);
    expect(CheckConsume(cost(2, 600), true)).toBe(true);
    expect(notices).toHaveLength(2);
  });

  it("can't be paid with a currency that the server has not told, not even 0", () => {
    expect(CheckConsume(cost(4, 0))).toBe(false);
    PlayerModel.Ins.playerData.SetMoneyValue(4, 0);
    expect(CheckConsume(cost(4, 0))).toBe(true);
  });

  it("show what there is and what is needed", () => {
    const list = [null as unknown as ItemNumData];
    PlayerModel.Ins.playerData.SetMoneyValue(2, 12345);
    GetUpLvConsumeList([cost(2, 20000), cost(6, 2, 30001)], list);
    expect(list.map((line) => line.GetNumStr())).toEqual([
      "[color=#f92c49]12.3K[/color]/20.0K",
      "[color=#009311]2[/color]/2",
    ]);
    expect(list[0].itemIconData.count).toBe(0);
  });

  it("report a type that nobody counts", () => {
    const error = vi.spyOn(console, "error").mockReturnValue();
    expect(GetHbCount(9, 1)).toBeUndefined();
    expect(error).toHaveBeenCalledWith("未找到货币类型", 9, 1);
  });

  it("count adverts and goods of a list", () => {
    const prices = [cost(10, 1), cost(2, 100), cost(10, 1), cost(2, 7)];
    expect([GetFreeCount(prices), GetAwardConCount(prices, 2)]).toEqual([2, 107]);
  });
});

it("has a price for what is not sold", () => {
  expect(GetPriceTxt(5)).toBe("￥ 999999");
});
