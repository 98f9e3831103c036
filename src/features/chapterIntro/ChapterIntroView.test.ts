import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { CFG, CfgMgr, EventSystem, GameEvent } from "../../base";
import { type UiList, type UiObject, UiPackage } from "../../engine";
import { MainSocket } from "../../net/MainSocket";
import { fuben } from "../../net/schema/schema.js";
import { packageAddress } from "../../shared/packages";
import type { Tables } from "../../shared/tables";
import { registerWindows, UIMgr } from "../../ui";
import { frames, press, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { startItems } from "../common/fixture";
import roster from "../hero/roster/MainHeroView.ui";
import profile from "../player/PlayerInfoView.ui";
import { ChapterIntroModel } from "./ChapterIntroModel";
import layout from "./ChapterIntroView.ui";
import { ChapterIntroView } from "./windows";

const bug = { desc: "a bug", skel: "bug1" };

beforeAll(async () => {
  startItems();
  vi.spyOn(MainSocket.Ins, "sendMsg").mockReturnValue(undefined as never);
  CfgMgr.Ins.SetTables({
    ...CFG,
    avatarConfig: {},
    uiTabConfig: { 13: { 1: { name: "a" }, 2: { name: "b" } } },
    mapConfig: { 1: { name: "garden" } },
    monsterCnf: { 101: { ...bug, resistant: { 2: 1.3, 5: 0.6 } }, 121: bug },
    mainlineGlobalConfig: { introType: ["l1", "l2", "l3"], playerCount: 2 },
    mainlineconfig: { 1: { intro: [[1], [], [101, 121]] } },
  } as unknown as Tables);
  ChapterIntroModel.Ins.OnInitCache();
  servePackages(pieces, profile, roster, layout);
  registerWindows({ ChapterIntroView });
  UiPackage.load([packageAddress("Comm").replace(".fui", "")]);
  await frames(5);
  UIMgr.Instance.OpenWin("ChapterIntroView", 1);
  while (!UIMgr.Instance.CheckViewIsOpenAndLoadOver("ChapterIntroView")) await frames();
  await frames(40);
});
afterAll(() => void vi.restoreAllMocks());

const node = (path: string) =>
  UIMgr.Instance.GetWin("ChapterIntroView")!.viewIns!.getChildByPath(`AnimNode.${path}`) as UiObject;
const shown = (...paths: string[]) => paths.map((path) => node(path).visible);

it("introduces the land and the bugs with what hurts them, and leaves out what the chapter lacks", () => {
  const parts = (node("IntroList") as UiList).numItems;
  const resistances = (entry: number) => `IntroList.item1.List.item${entry}.PropertyGroup`;
  expect([parts, node("IntroList.item0.List.item0.MapGroup.MapNameTxt").text]).toEqual([2, "garden"]);
  const texts = [0, 1].map((index) => node(`${resistances(0)}.PropertyList.item${index}.PropertyTxt`).text);
  expect(texts).toEqual(["+30%", "-40%"]);
  expect(shown(`${resistances(0)}.PGroup`, `${resistances(1)}.PGroup`)).toEqual([false, true]);
});

it("shows the last players as soon as the server names them, with heroes that take no taps", async () => {
  press(node("TabList.item1"));
  expect(shown("IntroList", "NonePlayerGroup")).toEqual([false, false]);
  const answer = (list: Partial<fuben.RecentInfo>[]) =>
    ChapterIntroModel.Ins.SChapterRecent(
      new fuben.SMainLineRecent({ id: 1, list: list as fuben.RecentInfo[] }),
    );
  answer([]);
  expect(shown("NonePlayerGroup")).toEqual([true]);
  const hero = [{ id: 101, level: 9, star: 1, maxStar: 1 }] as fuben.RecentInfo["hero"];
  answer(["a", "b", "c"].map((name, index) => new fuben.RecentInfo({ name, hero: index ? [] : hero })));
  await frames();
  expect((node("PlayerList") as UiList).numItems).toBe(2);
  expect(shown("NonePlayerGroup", "PlayerList.item0.HeroList", "PlayerList.item1.HeroList")).toEqual([
    false,
    true,
    false,
  ]);
  // A tap would open the card, with buttons for one's own line-up.
  const opened = vi.fn();
  EventSystem.AddEvent(GameEvent.Event_Hero_SelectLoopBg, null, opened);
  press(node("PlayerList.item0.HeroList.item0"));
  expect(opened).not.toHaveBeenCalled();
});
