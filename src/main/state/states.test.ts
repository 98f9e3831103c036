import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { content } from "../../../server/test/content";
import { AppInfo, CfgMgr, LocalCache, ports, StateType } from "../../base";
import * as engine from "../../engine";
import { CommModel } from "../../features/common/CommModel";
import { ChapterModel } from "../../features/home/ChapterModel";
import { hearNews } from "../../features/home/fixture";
import { HomeNews, News } from "../../features/home/HomeNews";
import { LoginModel } from "../../features/login/LoginModel";
import { GSdk } from "../../features/platform/GSdk";
import { PlatformManager } from "../../features/platform/PlatformManager";
import { LoginKind, PlatformType, Q7Platform } from "../../features/platform/Q7Platform";
import { LoadingMask } from "../../ui/LoadingMask";
import { loadWindows } from "../loadWindows";
import { FsmSystem } from "./FsmSystem";

let opened: string[];
/** The window that cannot be loaded. */
let broken: string;

beforeAll(async () => {
  PlatformManager.init(PlatformType.NuvWx);
  CfgMgr.Ins.SetTables(content.tables);
  await loadWindows();
});
beforeEach(() => {
  opened = [];
  broken = "";
  const open = (name: string, _arg?: unknown, done?: (() => void) | null, closed?: (() => void) | null) => {
    opened.push(name);
    if (name === broken) closed?.();
    else done?.();
  };
  vi.spyOn(ports.windows, "OpenWin").mockImplementation(open);
  CfgMgr.Ins.SetTables({
    winJumpConfig: { 3: { winName: "HeroView" } },
    dungeonConfig: {},
    chapterCnf: {},
    commanderConfig: {},
    mainlineGlobalConfig: { startConsume: { type: 4, id: 0, count: 10 } },
  } as never);
  ports.states = FsmSystem.Ins;
  FsmSystem.Ins.OnInit();
});
afterEach(() => void vi.restoreAllMocks());

const film = "OpenAnimView";
const home = "MainView";

it.each([
  { who: "a player past the tutorial", settings: { GuideKey1: "1" }, opens: [home], battles: [] },
  { who: "a new player", settings: {}, opens: [], battles: [[1]] },
  { who: "a new player without stamina", settings: {}, refuses: true, opens: [home], battles: [[1]] },
  { who: "a new player who gets the film", settings: {}, hasFilm: true, opens: [film], battles: [] },
  {
    who: "a player without a film file",
    settings: {},
    hasFilm: true,
    missing: film,
    opens: [film],
    battles: [[1]],
  },
  {
    who: "a new player on a device that showed it",
    settings: {},
    hasFilm: true,
    device: "1",
    opens: [],
    battles: [[1]],
  },
  {
    who: "an old player on a new device",
    settings: { GuideKey1: "1", OpenAnim: "1" },
    hasFilm: true,
    opens: [home],
    battles: [],
  },
])("$who enters the game through $opens and the battles $battles", (given) => {
  const settings: Record<string, string | undefined> = given.settings;
  broken = given.missing ?? "";
  LocalCache.SetItemNoPlayId("isPlayAnim", given.device ?? "0");
  vi.spyOn(CommModel.Ins, "GetSetting").mockImplementation((key) => settings[key]);
  vi.spyOn(AppInfo, "GetShowOpenAnim").mockReturnValue(given.hasFilm ?? false);
  const battle = vi.spyOn(ChapterModel.Ins, "CBattle").mockReturnValue(!given.refuses);
  FsmSystem.Ins.changeState(StateType.Game);
  expect(opened).toEqual(given.opens);
  expect(battle.mock.calls).toEqual(given.battles);
  expect(FsmSystem.Ins.IsChangerOver()).toBe(true);
});

it("takes the player to the window of the menu that the battle's result named", () => {
  const jump = vi.spyOn(ports.windows, "JumpView");
  FsmSystem.Ins.changeState(StateType.Game, { uiname: "HeroView" });
  expect(jump.mock.calls).toEqual([[3]]);
});

it.each([
  { arg: undefined, logins: 1 },
  { arg: [undefined, "no"], logins: 1 },
  { arg: [LoginKind.ChangeAcc, "yes"], logins: 1 },
  { arg: [LoginKind.ChangeAcc, "no"], logins: 0 },
])("logs in on the platform $logins times after $arg", ({ arg, logins }) => {
  const login = vi.spyOn(GSdk, "Login").mockReturnValue();
  const changed = vi.fn();
  FsmSystem.Ins.changeState(StateType.Login, arg, changed);
  expect(login).toHaveBeenCalledTimes(logins);
  expect(changed).toHaveBeenCalledOnce();
});

it("opens the developer panel by the page's address on the test platform only", () => {
  vi.stubGlobal("location", { search: "?openGm=1" });
  FsmSystem.Ins.changeState(StateType.Login);
  expect(opened).not.toContain("GmWin");
  Object.assign(Q7Platform, { platformType: PlatformType.Test });
  FsmSystem.Ins.changeState(StateType.Login);
  expect(opened).toContain("GmWin");
  vi.unstubAllGlobals();
});

it("tells the next player no news of the last one", () => {
  const tell = vi.fn();
  const audience = hearNews(0);
  HomeNews.Speak({}, News.Chests, tell);
  FsmSystem.Ins.changeState(StateType.Login);
  audience.mockReturnValue(News.Guide);
  engine.FrameLoop.advance(2000, 16);
  expect(tell).not.toHaveBeenCalled();
});

it("lets nobody sit in a state that fails to end", () => {
  FsmSystem.Ins.changeState(StateType.Game);
  vi.spyOn(LoginModel.Ins, "RemoveTime").mockImplementation(() => {
    throw new Error("broken exit");
  });
  FsmSystem.Ins.changeState(StateType.Login);
  expect([FsmSystem.Ins.GetCurState(), opened.includes("LoginWin")]).toEqual([StateType.Login, true]);
});

it("asks for a restart when the login window cannot be loaded, not when it is left before", () => {
  const message = vi.spyOn(engine, "showMessage");
  broken = "LoginWin";
  FsmSystem.Ins.changeState(StateType.Login);
  FsmSystem.Ins.changeState(StateType.Game);
  engine.FrameLoop.step(16);
  expect(message).not.toHaveBeenCalled();
  FsmSystem.Ins.changeState(StateType.Login);
  engine.FrameLoop.step(16);
  expect(message).toHaveBeenCalledOnce();
});

it("leaves a battle that cannot be loaded, opens the curtain and tells why", () => {
  CfgMgr.Ins.SetTables({ dungeonConfig: {}, languageConfig: {} } as never);
  vi.spyOn(engine.scenes, "open").mockImplementation((_url, _others, whenOpen) => whenOpen?.runWith(null));
  const curtain = vi.spyOn(LoadingMask, "Close");
  FsmSystem.Ins.changeState(StateType.Battle);
  expect(FsmSystem.Ins.GetCurState()).toBe(StateType.Game);
  expect(curtain).toHaveBeenCalled();
  expect(opened.at(-1)).toBe("CheckBoxView");
});

it("opens the curtain when the mode's window cannot be loaded, once", () => {
  vi.spyOn(engine.scenes, "open").mockReturnValue();
  const tables = { dungeonConfig: { 0: { viewJumpId: 4 } }, winJumpConfig: {} };
  CfgMgr.Ins.SetTables(tables as never);
  let closed: (() => void) | null | undefined;
  vi.spyOn(ports.windows, "JumpView").mockImplementation((_id, _opened, ended) => {
    closed = ended;
    return true;
  });
  const curtain = vi.spyOn(LoadingMask, "Close");
  FsmSystem.Ins.changeState(StateType.Battle);
  FsmSystem.Ins.changeState(StateType.Game);
  expect(curtain).not.toHaveBeenCalled();
  closed!();
  closed!();
  expect(curtain.mock.calls).toEqual([[100]]);
});
