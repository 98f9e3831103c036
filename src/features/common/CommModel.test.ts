import { beforeEach, expect, it, vi } from "vitest";
import { CfgMgr, EventSystem, GameEvent, ports } from "../../base";
import { comm } from "../../net/schema/schema.js";
import type { Tables } from "../../shared/tables";
import type { HeroRow } from "../../shared/tables/heroes";
import { HeroData } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";
import { AwardsModel } from "./AwardsModel";
import { CommModel } from "./CommModel";

const model = CommModel.Ins;
const open = vi.fn();

beforeEach(() => {
  model.Clear();
  open.mockReset();
  ports.windows = { ...ports.windows, OpenWin: open };
  CfgMgr.Ins.SetTables({
    hbconfig: { 2000: { icon: "gold", quality: 2 }, 9001: { icon: "chest", quality: 6 } },
    menuTableConfig: [
      { uiname: "ShopView", icon: 1 },
      { uiname: "ShopView", icon: 2 },
    ],
  } as unknown as Tables);
});

it("shows the tips that are meant for the player", () => {
  const shown = vi.fn();
  EventSystem.AddEvent(GameEvent.Event_FlutterText_Add, null, shown);
  for (const type of [1, 2, 8]) model.STipmsg({ type, msg: `kind ${type}` });
  expect(shown.mock.calls.map(([, text]) => text)).toEqual(["kind 1", "kind 8"]);
});

it("lets no list overwrite what has changed since, and forgets all at the next login", () => {
  model.Setting({ key: "TowerId", val: "5" });
  model.CommSettingInfo({
    list: [
      { key: "TowerId", val: "4" },
      { key: "OpenAnim", val: "1" },
    ],
  });
  expect([model.GetSetting("TowerId"), model.GetSetting("OpenAnim")]).toEqual(["5", "1"]);
  model.Clear();
  expect(model.GetSetting("TowerId")).toBeUndefined();
});

it("reveals what comes from a chest like a summon, its best awards as highlights", () => {
  const award = (type: number, id: number) => new comm.Award({ type, id, count: 1 });
  AwardsModel.Ins.SShowAward({ way: 2, id: 0, list: [award(2, 0), award(9, 1)] });
  const [[window, reveals]] = open.mock.calls;
  expect(window).toBe("LotteryShowView");
  expect(reveals).toMatchObject([1, 2].map((awardType) => ({ id: 9998, lotteryAwardList: { awardType } })));
});

it("lets the player open a chest that was won, and see whose fragments it holds", () => {
  const heroCon = { id: 4, quality: 3 } as HeroRow;
  vi.spyOn(HeroModel.Ins, "GetHeroData").mockReturnValue(new HeroData(heroCon));
  AwardsModel.Ins.SShowAward({ way: 4, id: 2, list: [new comm.Award({ type: 8, id: 4, count: 5 })] });
  expect(open.mock.calls).toMatchObject([["ChestOpenView", [2, [{ heroData: { heroCon }, Count: 5 }], 4]]]);
});

it("finds the last menu of a name", () => {
  expect([model.GetMenuCon("ShopView")?.icon, model.GetMenuCon("BagView")]).toEqual([2, undefined]);
});
