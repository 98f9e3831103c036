import { afterAll, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { ports, StateType } from "../../base";
import { setFetcher } from "../../engine";
import { MainSocket } from "../../net/MainSocket";
import { GSdk } from "../platform/GSdk";
import { PlatformType } from "../platform/Q7Platform";
import { PlayerModel } from "../player/PlayerModel";
import { startLogin } from "./fixture";
import { LoginModel } from "./LoginModel";
import { loginData } from "./loginData";

let game: Awaited<ReturnType<typeof startLogin>>;
let accounts = 0;

beforeAll(async () => {
  game = await startLogin(PlatformType.Test);
});
afterAll(() => game.stop());
beforeEach(() => void vi.spyOn(console, "log").mockReturnValue());

type Fault = (frame: Buffer) => Buffer[];

const cut: Fault = (frame) => {
  setImmediate(() => game.line.cut());
  return [frame];
};
const silence: Fault = () => [];

/** A new player's whole way, on a line that fails at one of its messages. Gives the number of messages. */
async function travel(failing = Number.POSITIVE_INFINITY, fault = cut): Promise<number> {
  const { line } = game;
  const connection = line.opened + 1;
  let messages = 0;
  const carry: Fault = (frame) =>
    line.opened === connection && ++messages >= failing ? fault(frame) : [frame];
  line.toClient = carry;
  line.toServer = carry;
  game.state = StateType.Login;
  GSdk.Login(`player${++accounts}`);
  const { serverId, serverName } = LoginModel.Ins.userData.serverData;
  LoginModel.Ins.PhpLogin(serverId!, serverName!);
  await game.until(() => game.isHome() || !game.isWaiting);
  // The last messages come after the arrival.
  await game.until(() => line.opened > connection, 1);
  await game.until(game.isHome);
  expect([game.isHome(), game.isWaiting]).toEqual([true, false]);
  MainSocket.Ins.close();
  return messages;
}

it("gets a new player home when the line is cut at any message of the login", async () => {
  const all = await travel();
  expect(all).toBeGreaterThan(15);
  for (let message = 1; message <= all; message++) await travel(message);
});

it("gets a new player home when the server falls silent", async () => {
  for (const message of [2, 8, 12]) await travel(message, silence);
});

it("waits with a player whose files come slowly", async () => {
  let come = () => {};
  const files = new Promise<void>((done) => {
    come = done;
  });
  vi.spyOn(ports, "LoadFeatures").mockReturnValueOnce(files);
  game.state = StateType.Login;
  GSdk.Login("slow");
  LoginModel.Ins.PhpLogin(1, "");
  await game.until(() => false, 20);
  expect([game.isWaiting, game.notices]).toEqual([true, []]);
  come();
  await game.until(game.isHome);
  expect(game.isHome()).toBe(true);
  MainSocket.Ins.close();
});

it("tells why the server refuses an account, and lets the player type another", async () => {
  GSdk.Login("banned");
  LoginModel.Ins.PhpLogin(1, "");
  game.state = StateType.Login;
  await game.until(game.isHome);
  MainSocket.Ins.close();
  const player = game.server.game.playerOf("banned")!;
  player.run(() => Object.assign(player.state, { banned: true }));

  LoginModel.Ins.PhpLogin(1, "");
  await game.until(() => game.dialogs.length > 0);
  expect(game.dialogs).toEqual(["登录遇到问题，请联系客服"]);
  // Whoever was in the game is taken back to the login.
  expect([game.state, LoginModel.Ins.CheckIsPhpLoginState()]).toEqual([StateType.Login, false]);
  // A line that drops later must not ask again while the player types.
  expect([game.isWaiting, MainSocket.Ins.isConnected]).toEqual([false, false]);
});

it("reads the server list again before it calls a password wrong", async () => {
  const password = game.server.password;
  const list = {
    0: { zone_id: 1, zone_name: "", password, serverlist: [["", "127.0.0.1", game.line.port, 1, 0]] },
  };
  setFetcher(async () => new TextEncoder().encode(JSON.stringify(list)));
  GSdk.Login("returned");
  loginData.userData.userPwd = "of yesterday";
  LoginModel.Ins.PhpLogin(1, "");
  await game.until(game.isHome);
  expect(game.isHome()).toBe(true);
  MainSocket.Ins.close();

  game.state = StateType.Login;
  game.notices.length = 0;
  list[0].password = "of tomorrow";
  loginData.userData.userPwd = "of yesterday";
  LoginModel.Ins.PhpLogin(1, "");
  await game.until(() => game.notices.length > 0);
  expect(game.notices).toEqual(["密码错误"]);
});

it.each([
  [-15, "已经超过最大可建角色数量"],
  [-99, "未知错误-99"],
])("shows the refusal %d of an actor", (errorCode, notice) => {
  game.notices.length = 0;
  LoginModel.Ins.SCreateActor({ errorCode, actorId: 0, time: 0, name: "" });
  LoginModel.Ins.SEnterGame({ ret: errorCode });
  expect(game.notices).toEqual([notice, notice]);
});

it("forgets when the last account's player rose, and keeps it for the same one", () => {
  const { playerData } = PlayerModel.Ins;
  Object.assign(playerData, { actorId: 7, upLevelTime: 50 });
  const times = [7, 8].map((actorId) => {
    LoginModel.Ins.SActorList({ list: [{ actorId, name: "", createTime: 1 }], last: 0 } as never);
    return playerData.upLevelTime;
  });
  expect(times).toEqual([50, undefined]);
});
