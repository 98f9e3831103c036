import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { WebSocket } from "ws";
import texts from "../content/config/CLanguage";
import { CfgMgr, EventSystem, GameEvent, GameModelEntry, ports, StateType } from "../src/base";
import { type SocketLike, setSocketFactory } from "../src/engine/io/socket";
import { AwardsModel } from "../src/features/common/AwardsModel";
import { CommModel } from "../src/features/common/CommModel";
import { hearNews } from "../src/features/home/fixture";
import { LoginModel } from "../src/features/login/LoginModel";
import { PlatformManager } from "../src/features/platform/PlatformManager";
import { PlatformType } from "../src/features/platform/Q7Platform";
import { PlayerInfoModel } from "../src/features/player/PlayerInfoModel";
import { PlayerModel } from "../src/features/player/PlayerModel";
import { GuideModel } from "../src/features/tutorial/GuideModel";
import { MainSocket } from "../src/net/MainSocket";
import { AttrID } from "../src/shared/attributes";
import type { Tables } from "../src/shared/tables";
import { UIMgr } from "../src/ui";
import { useServer } from "./test/world";

/** The client's models of the player, signed in on a real server. */

const server = useServer();
let state: StateType;
/** In the order in which they came, with what they carry. */
let events: [name: string, ...data: unknown[]][];
let opened: [window: string, arg: unknown][];

const player = PlayerModel.Ins;
const named = (name: string) => events.filter(([event]) => event === name);
const until = (test: () => unknown) => vi.waitUntil(test, { timeout: 120_000, interval: 2 });

async function enter(account: string): Promise<void> {
  events = [];
  opened = [];
  Object.assign(LoginModel.Ins.userData, { userAccount: account, userPwd: server.password });
  MainSocket.Ins.connectGateway("ws://127.0.0.1", server.port, () => LoginModel.Ins.CCheckPwd());
  await until(() => named("Event_Player_Init").length > 0 && named("Event_RenameInfo").length > 0);
}

beforeAll(async () => {
  server.game.settings.developers.push("ann");
  const origin = `http://127.0.0.1:${server.port}`;
  setSocketFactory((url) => new WebSocket(url, { origin }) as unknown as SocketLike);
  CfgMgr.Ins.AddConfig("CLanguage", texts);
  const hbconfig = { 3000: { type: 3 } } as unknown as Tables["hbconfig"];
  CfgMgr.Ins.SetTables({ ...server.game.tables, hbconfig });
  PlatformManager.init(PlatformType.Test);
  Object.assign(LoginModel.Ins.userData.serverData, { serverId: 1 });
  ports.windows = { ...ports.windows, OpenWin: (name, arg) => opened.push([name, arg]) };
  vi.spyOn(UIMgr.Instance, "OpenWin").mockImplementation((name, arg) => void opened.push([name, arg]));
  ports.states = { ...ports.states, GetCurState: () => state, changeState: (next) => (state = next) };
  GameModelEntry.Init([LoginModel.Ins, player, CommModel.Ins, AwardsModel.Ins, PlayerInfoModel.Ins]);
  for (const name of Object.values(GameEvent)) {
    EventSystem.AddEvent(name, null, (...data: unknown[]) => events.push([name, ...data]));
  }
});
beforeEach(async () => {
  state = StateType.Login;
  await enter("ann");
});
afterEach(() => MainSocket.Ins.close());

it("knows the player on arrival, and takes nothing of it for news", () => {
  const { state: kept } = server.game.playerOf("ann")!;
  expect(player.playerData).toMatchObject({ name: kept.name, actorId: kept.actorId, firstTimeRename: 0 });
  expect([player.GetPlayerLevel(), player.GetMoney_Type(4)]).toEqual([1, 60]);
  expect(GuideModel.Instance.GetGuideOver(1)).toBe(false);
  expect([state, player.playerIsInit]).toEqual([StateType.Game, true]);
  expect(named("Event_PlayerUpLevel")).toEqual([]);
  MainSocket.Ins.close();
  expect(player.playerIsInit).toBe(false);
});

it("rises levels with their awards, in one window", async () => {
  hearNews();
  CommModel.Ins.SendGM("@award 1 0 10");
  await until(() => opened.some(([window]) => window === "CommGetAwardsView"));
  expect(named("Event_PlayerUpLevel")).toHaveLength(1);
  expect([player.GetPlayerLevel(), player.GetLevelUpExp(), player.GetMoney_Id(3)]).toEqual([2, 20, 10]);
  const awards = [
    { id: 3000, count: 10 },
    { id: 4000, count: 10 },
  ];
  expect(opened).toContainEqual([
    "PlayerUpLevelView",
    [1, 2, awards.map((award) => expect.objectContaining(award))],
  ]);

  const isOpen = vi.spyOn(UIMgr.Instance, "CheckViewIsOpen").mockReturnValue(true);
  ports.windows.CheckViewIsOpen = () => true;
  CommModel.Ins.SendGM("@award 1 0 20");
  await until(() => named("Event_AwardsUpdate").length > 0);
  expect(named("Event_UpLevelUpdate")).toMatchObject([["Event_UpLevelUpdate", 2, 3, awards]]);
  isOpen.mockRestore();
  ports.windows.CheckViewIsOpen = () => false;
});

it("counts a setting from the server's answer on, and shows another account none of it", async () => {
  GuideModel.Instance.SendFinish(7);
  expect([GuideModel.Instance.GetGuideOver(7), named("GuideFinish")]).toEqual([false, [["GuideFinish", 7]]]);
  await until(() => GuideModel.Instance.GetGuideOver(7));
  expect(named("Reddot_Comm_Setting")).toEqual([["Reddot_Comm_Setting", "GuideKey7"]]);

  MainSocket.Ins.close();
  await enter("bob");
  expect(GuideModel.Instance.GetGuideOver(7)).toBe(false);
  expect([player.GetPlayerLevel(), player.GetMoney_Type(3)]).toEqual([1, 0]);
});

it("takes a new name only with the server's consent", async () => {
  const { playerData } = player;
  const before = playerData.name;
  player.CPlayerReName("短");
  await until(() => named("Event_FlutterText_Add").length > 0);
  expect([playerData.name, events.at(-1)]).toEqual([before, ["Event_FlutterText_Add", 0, "名称太短"]]);
  player.CPlayerReName("新的名字");
  await until(() => named("Event_PlayerInformation_Refresh").length > 0);
  expect([playerData.name, playerData.firstTimeRename]).toEqual(["新的名字", 1]);
});

it("puts on an avatar as soon as it is unlocked, with its bonus", async () => {
  const model = PlayerInfoModel.Ins;
  expect([model.curAvatorId, model.GetCanUnlockAvatarNums(), model.GetAttrDic().Count()]).toEqual([3, 0, 0]);
  CommModel.Ins.SendGM("@award 2 0 5");
  await until(() => model.GetCanUnlockAvatarNums() === 1);
  model.CActorAvatorUnlock(4);
  await until(() => model.curAvatorId === 4);
  expect(model.GetCurIconFrameName()).toEqual(["avatar_icon_4", "avatar_frame_101"]);
  expect(model.GetAvatarDatas().map(({ id, inUse }) => [id, inUse])).toEqual([
    [3, false],
    [4, true],
  ]);
  model.SetAttrUpdateState();
  expect(model.GetAttrDic().Get(AttrID.Atk)).toBe(2);
});

it("leaves a battle alone when a lost connection comes back", async () => {
  MainSocket.Ins.close();
  state = StateType.Battle;
  await enter("ann");
  expect(state).toBe(StateType.Battle);
});
