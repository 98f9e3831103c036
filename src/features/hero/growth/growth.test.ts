import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { CFG, CLanguage, EventSystem, GameEvent, type WindowName } from "../../../base";
import { UiComponent, type UiObject } from "../../../engine";
import { MainSocket } from "../../../net/MainSocket";
import { MsgId } from "../../../net/schema/ProtoDict";
import type { hero as schema } from "../../../net/schema/schema.js";
import { registerWindows, UIMgr } from "../../../ui";
import { frames, servePackages } from "../../../ui/fixture";
import pieces from "../../../ui/layout/shared.ui";
import { HeroHallModel } from "../../heroHall/HeroHallModel";
import { PlayerModel } from "../../player/PlayerModel";
import { enterWithHeroes, entry, startHeroes } from "../fixture";
import type { HeroData } from "../HeroData";
import { HeroInfoModel } from "../HeroInfoModel";
import { HeroModel } from "../HeroModel";
import { HeroInfoView } from "../page/HeroInfoView";
import info from "../page/HeroInfoView.ui";
import property from "../page/PropertyItem.ui";
import roster from "../roster/MainHeroView.ui";
import { SkillKind, skillLines } from "../skills/HeroSkillInfoView";
import changes from "./changes.ui";
import { HeroUpStarView } from "./HeroUpStarView";
import star from "./HeroUpStarView.ui";
import { ReMakeView, Remake } from "./ReMakeView";

const windows = UIMgr.Instance;
let sent: unknown[];
let notices: string[];
const text = (key: Parameters<typeof CLanguage.GetText>[0]) => CLanguage.GetText(key);

beforeAll(() => {
  startHeroes();
  registerWindows({ HeroInfoView, HeroUpStarView, ReMakeView });
  servePackages(pieces, roster, info, star, changes, property);
  EventSystem.AddEvent(GameEvent.Event_FlutterText_Add, null, (_kind: unknown, notice: unknown) =>
    notices.push(`${notice}`),
  );
});
beforeEach(() => {
  sent = [];
  notices = [];
  vi.spyOn(MainSocket.Ins, "sendMsg").mockImplementation((...[id, message]: unknown[]) => {
    sent.push([id, message]);
    return undefined as never;
  });
});
afterEach(async () => {
  for (const name of ["HeroInfoView", "HeroUpStarView", "ReMakeView"] as const) windows.RemoveView(name);
  await frames(3);
  vi.restoreAllMocks();
});

/** The frame of a window that shows a hero as the server has told it. */
async function show(name: WindowName, hero: Partial<schema.Hero>, arg = (data: HeroData): unknown => data) {
  const data = enterWithHeroes([entry(1, hero)]).GetHeroData(hero.id ?? 1)!;
  windows.OpenWin(name, arg(data) as never);
  while (!windows.CheckViewIsOpenAndLoadOver(name)) await frames();
  const frame = windows.GetWin(name)!.viewIns!.child("AnimNode", UiComponent);
  const at = (path: string) => frame.getChildByPath(path) as UiObject;
  const shown = (...names: string[]) => names.filter((path) => at(path).visible);
  return { at, shown, press: (path: string) => at(path).event("click", { stopPropagation() {} }) };
}

describe("the page of a hero", () => {
  const body = "BatchingAnim.";
  const parts = ["EasyUpLevelBtn", "UpLevelBtn", "BreakBtn", "WayNode", "MaxTips", "consumeList"];

  it.each([
    ["can rise", { level: 1 }, ["EasyUpLevelBtn", "UpLevelBtn", "consumeList"]],
    ["stands before a breakthrough", { level: 2 }, ["BreakBtn", "consumeList"]],
    ["needs a star first", { level: 4 }, ["WayNode", "consumeList"]],
    ["has come to the top", { level: 6, star: 3 }, ["MaxTips"]],
    ["is not there yet", { status: 2 }, ["WayNode"]],
  ])("shows the next step of one who %s", async (_what, hero, next) => {
    const { shown } = await show("HeroInfoView", hero);
    expect(shown(...parts.map((name) => body + name))).toEqual(next.map((name) => body + name));
  });

  it("leads to the spring, which lends the level", async () => {
    vi.spyOn(HeroHallModel.Ins, "CheckHeroBattleHall").mockReturnValue(true);
    HeroHallModel.Ins.minLevel = 3;
    const { at, shown, press } = await show("HeroInfoView", { level: 2 });
    expect([
      shown(`${body}BreakBtn`, `${body}UpLevelBtn`, `${body}BottomNode`),
      at(`${body}BreakBtn.Txt`).text,
    ]).toEqual([[`${body}BreakBtn`], text("c251")]);
    press("reMakeBtnLv");
    expect(notices).toEqual([text("c252")]);
  });

  it.each([
    ["a choice where a skill may stand", 2, [["HeroSelectSkillWin"]], 0],
    ["none to a hero who has fallen below that level", 1, [], 1],
  ])("offers %s", async (_what, level, opened, told) => {
    const { press } = await show("HeroInfoView", { level, buff: [100, 0] });
    const open = vi.spyOn(windows, "OpenWin").mockReturnValue();
    press(`${body}SkillItem0.SkillItem.SkillBtn`);
    expect([open.mock.calls.map(([name]) => [name]), notices.length]).toEqual([opened, told]);
  });

  it("asks for a level only when it can be paid", async () => {
    const { press } = await show("HeroInfoView", {});
    press(`${body}UpLevelBtn`);
    expect([sent, notices]).toEqual([[], [text("c100")]]);
    HeroModel.Ins.SFragList({ list: [1, 99].map((id) => ({ id, count: 50 })) } as schema.SFragList);
    press(`${body}EasyUpLevelBtn`);
    expect(sent).toEqual([[MsgId.heroLevelUp, { id: 1, flag: 1 }]]);
  });

  it("lets a finger rest that goes on tapping after a breakthrough: other buttons stand there now", async () => {
    vi.spyOn(HeroInfoModel.Ins, "GetCurLevelBuff").mockReturnValue(-1);
    const { press } = await show("HeroInfoView", { level: 2 });
    HeroModel.Ins.SFragList({ list: [1, 99].map((id) => ({ id, count: 50 })) } as schema.SFragList);
    HeroModel.Ins.HeroUpdate(entry(1, { level: 3 }));
    for (let tap = 0; tap < 4; tap++) {
      press(`${body}EasyUpLevelBtn`);
      await frames(15);
    }
    EventSystem.DispatchEvent(GameEvent.Event_ViewClose, "HeroSummonView");
    await frames(20);
    press(`${body}EasyUpLevelBtn`);
    expect(sent).toEqual([]);
    await frames(42);
    press(`${body}EasyUpLevelBtn`);
    expect(sent).toHaveLength(1);
  });
});

it("shows the fragments that came after the heroes once all data are there again", async () => {
  const { at } = await show("HeroUpStarView", {});
  enterWithHeroes([entry(1)]);
  HeroModel.Ins.SFragList({ list: [{ id: 1, count: 7 }] } as schema.SFragList);
  EventSystem.DispatchEvent(GameEvent.Event_Player_Init);
  expect(at("Count").text).toBe("7");
});

describe("the next star", () => {
  it("tells what it brings, and is asked for once it can be paid", async () => {
    const { at, press } = await show("HeroUpStarView", {});
    expect(["FightUp1", "FightUp2", "curLevel", "nextLevel"].map((name) => at(name).text)).toEqual([
      "50%",
      "10",
      "4",
      "6",
    ]);
    press("UpStartBtn");
    expect(sent).toEqual([]);
    HeroModel.Ins.HeroFragUpdate({ id: 1, count: 5 } as schema.Fragment);
    expect(at("UpStartBtn.RedNode").visible).toBe(true);
    press("UpStartBtn");
    expect(sent).toEqual([[MsgId.heroStarUp, { id: 1 }]]);
    // A finger that goes on tapping does not mean the star behind it.
    vi.spyOn(windows, "OpenWin").mockReturnValue();
    HeroModel.Ins.SStarUp({ id: 1, star: 2, maxStar: 2 } as schema.SStarUp);
    HeroModel.Ins.HeroFragUpdate({ id: 1, count: 50 } as schema.Fragment);
    press("UpStartBtn");
    expect(sent).toHaveLength(1);
    await frames(45);
    press("UpStartBtn");
    expect(sent).toHaveLength(2);
  });

  it("is none at the top, where fragments of fine heroes can be resolved", async () => {
    const { at, shown, press } = await show("HeroUpStarView", { star: 3 });
    expect([shown("UpStartBtn", "resolveBtn", "MaxTips", "NextLevel"), at("FightUp1").text]).toEqual([
      ["resolveBtn", "MaxTips"],
      "0%",
    ]);
    press("resolveBtn");
    press("reMakeBtnQua");
    expect(notices).toEqual([text("c105"), text("c308")]);
  });
});

describe("a step back", () => {
  const remake = (kind: Remake) => (data: HeroData) => [data, kind];

  it("is free once a day; then the player needs diamonds", async () => {
    Object.assign(CFG.heroGlobalConfig, {
      dailyFreeCount: 1,
      rebornConsume: [{ type: 3, id: 0, count: 100 }],
    });
    const { shown, press } = await show("ReMakeView", { level: 3 }, remake(Remake.resetLv));
    expect(shown("freeNode", "eranNode")).toEqual(["freeNode"]);
    HeroModel.Ins.rebornTimes = 1;
    const money = vi.spyOn(PlayerModel.Ins, "GetMoney_Type").mockReturnValue(0);
    press("OkBtn");
    expect(sent).toEqual([]);
    money.mockReturnValue(1);
    press("OkBtn");
    expect(sent).toEqual([[MsgId.heroReborn, { id: 1 }]]);
  });

  it("costs what its star says", async () => {
    const { shown, press } = await show("ReMakeView", { id: 3, star: 2 }, remake(Remake.resetQuality));
    expect(shown("freeNode", "eranNode.btnIcon")).toEqual(["freeNode"]);
    press("OkBtn");
    expect(sent).toEqual([[MsgId.heroStarDown, { id: 3 }]]);
  });
});

it("explains every level of a skill, and what those ahead wait for", () => {
  const hero = enterWithHeroes([entry(1, { level: 3 })]).GetHeroData(1)!;
  const [skill] = HeroInfoModel.Ins.GetShowBuffList(1, [])!;
  expect(skillLines([hero, skill!, SkillKind.LevelSkill])).toEqual([
    "[color=#63432C]1级: skill 100[/color]",
    "[color=#63432C]2级: skill 103[/color]",
    "[color=#818181]3级: skill 105[/color]\n[color=#FF4D5A](5级解锁)[/color]",
  ]);
  const [card] = HeroInfoModel.Ins.GetStarShowSkillList(1, [])!;
  expect(skillLines([hero, card!, SkillKind.StarSkill])[0]).toMatch(/^\[color=#818181\]2星: skill 900/);
});
