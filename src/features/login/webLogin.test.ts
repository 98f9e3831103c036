import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { EventSystem, GameEvent, StateType } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { PlatformType, Q7Platform } from "../platform/Q7Platform";
import { PlayerModel } from "../player/PlayerModel";
import { startLogin } from "./fixture";
import { LoginModel } from "./LoginModel";
import { loginData } from "./loginData";
import type { PhpLoginData, RecommendServerData } from "./records";

let game: Awaited<ReturnType<typeof startLogin>>;
/** What the login window is told. */
const buttons: string[] = [];

beforeAll(async () => {
  game = await startLogin(PlatformType.NuvWx);
  EventSystem.AddEvent(GameEvent.Event_Login_RefLastServer, null, () => buttons.push("enter"));
  EventSystem.AddEvent(GameEvent.Event_Login_LoginBtnShow, null, () => buttons.push("none"));
});
afterAll(() => game.stop());
beforeEach(() => {
  vi.spyOn(console, "log").mockReturnValue();
  vi.spyOn(console, "error").mockReturnValue();
  LoginModel.Ins.RestData();
  game.state = StateType.Login;
  game.notices.length = 0;
  buttons.length = 0;
});
afterEach(() => {
  MainSocket.Ins.close();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const signIn = (uid: string) =>
  Q7Platform.SdkCallFun("Login", "0", { uid, session: game.server.password, ext: "a&b" });

function enter(): void {
  const { serverId, serverName } = LoginModel.Ins.userData.serverData;
  LoginModel.Ins.PhpLogin(serverId!, serverName!);
}

it("takes a new account in at once, and lets a known one choose", async () => {
  signIn("new");
  await game.until(game.isHome);
  expect(buttons).toEqual(["none"]);
  const { actorId } = PlayerModel.Ins.playerData;
  MainSocket.Ins.close();
  LoginModel.Ins.RestData();
  game.state = StateType.Login;

  signIn("new");
  await game.until(() => buttons.length > 1);
  expect(buttons).toEqual(["none", "enter"]);
  enter();
  await game.until(game.isHome);
  expect(PlayerModel.Ins.playerData.actorId).toBe(actorId);
  expect(game.notices).toEqual([]);
});

/** Answers of the login service, one a request; the last repeats. */
function answer(...replies: (object | string)[]) {
  const ask = vi.fn(async (_url: string) => {
    const reply = replies.length > 1 ? replies.shift()! : replies[0];
    return new Response(typeof reply === "string" ? reply : JSON.stringify(reply));
  });
  vi.stubGlobal("fetch", ask);
  return () => ask.mock.calls.map(([url]) => url).filter((url) => !url.includes("/zones"));
}

const servers: RecommendServerData = {
  is_white: 0,
  params: "user=a&until=1",
  lastserver: { last_server: [{ server_id: "1", name: "菜园" }] },
};

it.each([
  ["2", "登录校验token失败"],
  ["", "未知错误0"],
  ['{"session":"broken', "服务器异常"],
])(
  "asks again each second after the reply %j, tells the player, and logs no reply",
  async (reply, notice) => {
    const asked = answer(reply, reply, servers);
    signIn("somebody");
    await game.until(() => buttons.length > 0, 4);
    expect(new Set(game.notices)).toEqual(new Set([notice]));
    expect(buttons).toEqual(["enter"]);
    expect(asked().length).toBeGreaterThanOrEqual(3);
    expect(JSON.stringify(vi.mocked(console.error).mock.calls)).not.toContain("session");
  },
);

it.each<[string, string, unknown, string]>([
  ["a new account whose last servers are null", "<html>", null, "none"],
  ["a known account", "", [{ server_id: "1", name: "菜园" }], "enter"],
])("takes %s on without a word about the region list %j", async (_, regions, last_server, button) => {
  const first = { server_id: 1, name: "菜园" };
  vi.stubGlobal("fetch", async (url: string) => {
    if (url.includes("/zones")) return new Response(regions);
    return new Response(JSON.stringify({ is_white: 0, lastserver: { last_server, default_server: first } }));
  });
  signIn("somebody");
  await game.until(() => buttons.length > 0);
  expect([buttons, game.notices]).toEqual([[button], []]);
});

it("shows that the login is under way when an answer takes long", async () => {
  vi.stubGlobal("fetch", () => new Promise(() => {}));
  game.isWaiting = false;
  signIn("somebody");
  const signs = [game.isWaiting];
  await game.until(() => false, 1.2);
  signs.push(game.isWaiting);
  LoginModel.Ins.RestData();
  signs.push(game.isWaiting);
  expect(signs).toEqual([false, true, false]);
});

it("keeps taps away once, however often it asks a service that does not answer", async () => {
  const signs = vi.fn();
  EventSystem.AddEvent(GameEvent.Event_ShowWaitView, signs, signs);
  const asked = vi.fn(() => new Promise(() => {}));
  vi.stubGlobal("fetch", asked);
  signIn("somebody");
  await game.until(() => false, 24);
  EventSystem.RemoveCallerEvent(signs);
  expect([asked.mock.calls.length, signs.mock.calls.length, game.isWaiting]).toEqual([3, 1, false]);
});

it("forgets an account whose answer comes after the return to the login", async () => {
  answer(servers);
  signIn("first");
  LoginModel.Ins.RestData();
  await game.until(() => false, 2);
  expect({ buttons, chosen: LoginModel.Ins.CheckIsPhpLoginState() }).toEqual({ buttons: [], chosen: false });
});

it.each<[string, PhpLoginData, string]>([
  ["a banned account", { isBan: "1", isWhiteList: 1 }, "该账号已被封禁"],
  ["a limited account", { login_limit: 0, msg: "明天再来" }, "明天再来"],
  ["a server under maintenance", { server_status: 3 }, "服务器正在维护"],
])("shows why %s may not enter, and leaves the enter button", async (_, reply, notice) => {
  const asked = answer(servers, reply);
  signIn("somebody");
  await game.until(() => buttons.length > 0);
  enter();
  await game.until(() => game.notices.length > 0);
  expect(game.notices).toEqual([notice]);
  expect(buttons).toEqual(["enter", "enter"]);
  // What the service gave at the first step goes back as it came.
  expect(asked().at(-1)).toMatch(/\/enter\?serverId=1&user=a&until=1$/);
  expect(MainSocket.Ins.isConnected).toBe(false);
});

it("lets a white-listed account onto a server under maintenance", () => {
  loginData.phpLoginData = { server_status: "3", isWhiteList: "1" };
  expect(LoginModel.Ins.CheckAccCanLogin()).toBe(true);
});
