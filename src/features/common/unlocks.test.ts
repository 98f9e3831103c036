import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { session, TimeUtil } from "../../base";
import { setTimeSource } from "../../engine";
import type { Condition } from "../../shared/tables";
import type { MenuRow } from "../../shared/tables/menus";
import { HeroState } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";
import { ChapterModel } from "../home/ChapterModel";
import { MainMenuOpenMgr } from "../home/MainMenuOpenMgr";
import { SystemOpenModel } from "../home/SystemOpenModel";
import { usePlatform } from "../platform/Q7Platform";
import { PlayerPropType } from "../player/PlayerData";
import { PlayerModel } from "../player/PlayerModel";
import { CommModel } from "./CommModel";
import { startItems } from "./fixture";
import { GetMainMenuIsOpen, GetSystemConStr, GetTabTipStr, IsUnlock } from "./unlocks";

/** Server time of an hour on a day of May. */
const may = (day: number, hour = 0) => new Date(2027, 4, day, hour).getTime() / 1000 - TimeUtil.ADDTIME;
const platformData = { is_audit: true, GetAuditGfCloseRecharge: () => true };

beforeAll(() => {
  startItems();
  usePlatform({ platformData } as never);
});

/** The server opened yesterday; it is noon. */
beforeEach(() => {
  setTimeSource(() => 0);
  Object.assign(session, { serverTime: may(2, 12), serverTimeAt: 0, openServerTime: may(1, 9) });
  ChapterModel.Ins.curChapterNum = 3;
  PlayerModel.Ins.playerData.SetPropValue(PlayerPropType.P_Actor_Level, 10);
  vi.spyOn(SystemOpenModel.Ins, "GetSystemOpenState").mockImplementation((id) => id === 7);
  HeroModel.Ins.GetHeroData(101)!.state = HeroState.Lock_4;
});
afterEach(() => {
  setTimeSource(null);
  Object.assign(session, { serverTime: 0, openServerTime: null });
  ChapterModel.Ins.curChapterNum = 1;
  PlayerModel.Ins.Clear();
  HeroModel.Ins.Clear();
  HeroModel.Ins.InitData();
  vi.restoreAllMocks();
});

it.each<[Condition[] | undefined, boolean]>([
  [undefined, true],
  [[[1, 2, 0]], true],
  [[[1, 3, 0]], false],
  [
    [
      [2, 10, 0],
      [32, 7, 0],
    ],
    true,
  ],
  [
    [
      [2, 10, 0],
      [32, 8, 0],
    ],
    false,
  ],
  [[[10, 101, 0]], true],
  [[[10, 102, 0]], false],
  [[[50, 2, 0]], true],
  [[[50, 3, 0]], false],
  // The server has not told when the account was made.
  [[[51, 1, 0]], false],
  [[[52, 101, 1]], true],
  [[[52, 101, 2]], false],
  [[[99, 1, 0]], true],
])("%j holds: %s", (conditions, holds) => {
  expect(IsUnlock(conditions)).toBe(holds);
});

it("locks nothing for a level that is not known yet", () => {
  PlayerModel.Ins.Clear();
  expect(IsUnlock([[2, 99, 0]])).toBe(true);
});

it("opens a menu by its conditions, then the platform, then its own check", () => {
  const menu = (row: Partial<MenuRow>) => {
    vi.spyOn(CommModel.Ins, "GetMenuCon").mockReturnValue({ shield: 0, ...row } as MenuRow);
    return GetMainMenuIsOpen("menu");
  };
  expect(GetMainMenuIsOpen("no such menu")).toBe(true);
  expect(menu({ unlockCond: [[1, 2, 0]] })).toBe(true);
  expect(menu({ shield: 1 })).toBe(false);
  const check = vi.spyOn(MainMenuOpenMgr, "CheckCanOpen").mockReturnValue(true);
  expect(menu({ unlockCond: [[1, 3, 0]], customCheck: "check" })).toBe(false);
  expect(check).not.toHaveBeenCalled();
  expect(menu({ customCheck: "check", customCheckArg: [5] })).toBe(true);
  expect(check).toHaveBeenCalledWith("check", [5]);
});

it.each<[Condition[], string | false]>([
  [[[2, 10, 0]], "level 10"],
  [
    [
      [2, 10, 0],
      [1, 5, 0],
    ],
    "level 10 且 chapter 5",
  ],
  [
    [
      [50, 2, 0],
      [2, 10, 0],
    ],
    "level 10",
  ],
  [[[50, 3, 0]], "in 12:00:00"],
  [[[32, 7, 0]], "level 12"],
  [[[1, 9999, 0]], false],
])("%j is told as %j", (conditions, text) => {
  expect(GetSystemConStr(conditions)).toBe(text);
});

it("tells what unlocks a system, or that nothing does yet", () => {
  expect(GetTabTipStr([[1, 5, 0]], "shop")).toBe("chapter 5后解锁shop");
  expect(GetTabTipStr([[1, 9999, 0]], "shop")).toBe("功能暂未开放");
  expect(GetTabTipStr([[50, 2, 0]], "shop")).toBe("功能暂未开放");
});
