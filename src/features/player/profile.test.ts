import { afterEach, beforeAll, beforeEach, expect, it, type MockInstance, vi } from "vitest";
import { CFG, CfgMgr, Language, ports, type WindowName } from "../../base";
import type { UiInput, UiObject } from "../../engine";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import { actor } from "../../net/schema/schema.js";
import type { Tables } from "../../shared/tables";
import { registerWindows, UIMgr } from "../../ui";
import { frames, press, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { startItems } from "../common/fixture";
import { PlatformManager } from "../platform/PlatformManager";
import { PlatformType } from "../platform/Q7Platform";
import { PlayerInfoModel } from "./PlayerInfoModel";
import rename from "./PlayerInformationChangeView.ui";
import profile from "./PlayerInfoView.ui";
import { PlayerModel } from "./PlayerModel";
import { PlayerInformationChangeView, PlayerInfoView } from "./windows";

const windows = UIMgr.Instance;
let send: MockInstance<MainSocket["sendMsg"]>;

const avatar = (id: number, rest = {}) => ({
  type: 1,
  icon: id,
  avatarDec: `about ${id}`,
  sort: id,
  ...rest,
});

beforeAll(() => {
  startItems();
  const attribute = (name: string, showType: number) => ({ name, showType });
  CfgMgr.Ins.SetTables({
    ...CFG,
    uiTabConfig: { 6: { 1: { name: "a" }, 2: { name: "b" } } },
    levelConfig: { 1: { exp: 10 } },
    fightAttrConfig: { 5: attribute("attack", 1), 3: attribute("speed", 2) },
    nameGlobalConfig: { changeConsume: { type: 3, id: 0, count: 200 } },
    avatarConfig: {
      1: avatar(1),
      2: avatar(2, { price: { type: 2, id: 0, count: 5 }, property: [[5, 20]] }),
      3: avatar(3, {
        unlockCond: [2, 50, 0],
        property: [
          [5, 20],
          [3, 150],
        ],
      }),
      101: { ...avatar(101), type: 2 },
      102: { ...avatar(102), type: 2 },
    },
  } as unknown as Tables);
  registerWindows({ PlayerInfoView, PlayerInformationChangeView });
  servePackages(pieces, profile, rename);
  ports.windows = windows;
  PlatformManager.init(PlatformType.NuvWx);
  PlayerInfoModel.Ins.OnInit();
});
beforeEach(() => {
  vi.spyOn(Language, "GetStr").mockImplementation((key) => key);
  send = vi.spyOn(MainSocket.Ins, "sendMsg").mockReturnValue(undefined as never);
  PlayerModel.Ins.playerData.SetPropValue(1, 1);
  PlayerModel.Ins.UpdateMoney({ moneyType: 2, count: 5 } as actor.SMoneyUpdate);
  PlayerInfoModel.Ins.SAvatarInfo(new actor.SAvatarInfo({ avatar: 1, frame: 101, list: [1, 101, 102] }));
});
afterEach(async () => {
  for (const name of ["PlayerInfoView", "PlayerInformationChangeView"] as const) windows.CloseWin(name);
  await frames(30);
  vi.restoreAllMocks();
});

const node = (window: WindowName, path: string) =>
  windows.GetWin(window)!.viewIns!.getChildByPath(`AnimNode.${path}`) as UiObject;
const asked = () => send.mock.calls.splice(0).map(([id, message]) => [id, message]);
async function open(name: WindowName): Promise<void> {
  windows.OpenWin(name);
  while (!windows.CheckViewIsOpenAndLoadOver(name)) await frames();
  await frames(40);
  asked();
}

it("tries an avatar on, tells what it needs and gives, and asks for it only at the button", async () => {
  await open("PlayerInfoView");
  const part = (path: string) => node("PlayerInfoView", path);
  const look = () => [
    part("PropTxt").text,
    part("DesTxt").visible,
    part("CostGroup").visible,
    part("ConfirmBtn").visible && part("ConfirmBtn.Txt").text,
  ];
  const gain = (name: string, value: string) => `${name}[color=#00CC33]+${value}[/color]`;
  expect(look()).toEqual(["l227:l232", false, false, false]);
  press(part("List.item1"));
  expect(look()).toEqual([`l227:${gain("attack", "20")}`, false, true, "l225"]);
  press(part("List.item2"));
  expect(look()).toEqual([`l227:${gain("attack", "20")};${gain("speed", "1.5%")};`, true, false, "l7"]);
  expect(asked()).toEqual([]);
  press(part("ConfirmBtn"));
  expect(asked()).toEqual([]);
  press(part("List.item1"));
  press(part("ConfirmBtn"));
  expect(asked()).toEqual([[MsgId.actorAvatarUnlock, { id: 2 }]]);
  // It is put on at once, and stays the chosen one.
  PlayerInfoModel.Ins.SActorAvatarUnlock({ id: 2 });
  PlayerInfoModel.Ins.SActorAvatarUse({ id: 2 });
  expect(look()).toEqual([`l227:${gain("attack", "20")}`, false, false, false]);
});

it("offers the first rename for nothing, later ones for their price, and none while it is blocked", async () => {
  const { Ins: player } = PlayerModel;
  player.playerData.name = "beanbean";
  await open("PlayerInformationChangeView");
  const part = (path: string) => node("PlayerInformationChangeView", path);
  const look = (first: number, ts: number) => {
    player.SPlayerRenameInfo(new actor.SRenameInfo({ first, ts }));
    return [part("ConfirmBtn").visible, part("ConfirmBtnP").visible, part("InputField").touchable];
  };
  expect([look(1, 1), look(1, 0), look(0, 0)]).toEqual([
    [false, false, false],
    [false, true, true],
    [true, false, true],
  ]);
  const { color } = part("Tips");
  const input = part("InputField") as UiInput;
  input.typed("豆豆");
  expect(part("Tips").color).not.toBe(color);
  input.typed("豆豆豆");
  expect(part("Tips").color).toBe(color);
  press(part("ConfirmBtn"));
  expect(asked()).toEqual([[MsgId.actorRename, { name: "豆豆豆" }]]);
  player.SPlayerReName({ name: "豆豆豆", err: 0 });
  await frames(40);
  expect([player.playerData.name, windows.CheckViewIsOpen("PlayerInformationChangeView")]).toEqual([
    "豆豆豆",
    false,
  ]);
});
