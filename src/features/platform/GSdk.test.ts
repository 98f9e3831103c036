import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CfgMgr, EventSystem, GameEvent, ports } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { Tables } from "../../shared/tables";
import { BagModel } from "../bag/BagModel";
import { LoginModel } from "../login/LoginModel";
import { TeHuiShopModel } from "../shop/TeHuiShopModel";
import type { VoucherData } from "../shop/VoucherData";
import { PrivilegeModel } from "../vip/PrivilegeModel";
import { GSdk } from "./GSdk";
import { PhpManager } from "./PhpManager";
import { PlatformManager } from "./PlatformManager";
import { PlatformType, Q7Platform } from "./Q7Platform";
import "./purchases";

const product = { money: 6, describe: "一小袋豆子", productName: "豆子" };

beforeAll(() => {
  CfgMgr.Ins.AddConfig("appConfig", { LogType: 0 } as never);
  CfgMgr.Ins.AddConfig("CLanguage", { c273: "暂不支持充值", c289: "充值关闭" });
  CfgMgr.Ins.SetTables({
    zhigouRechargeConfig: { 12: product },
    shieldConfig: { 9: {} },
  } as unknown as Tables);
  PlatformManager.init(PlatformType.NuvWx);
});
beforeEach(() => {
  LoginModel.Ins.userData.serverData.serverId = 1;
  Q7Platform.platformData.adAndRechargeIsClose = false;
});
afterEach(() => void vi.restoreAllMocks());

function pay(vouchers: number) {
  const notices: string[] = [];
  EventSystem.RemoveAllEvent(GameEvent.Event_FlutterText_Add);
  EventSystem.AddEvent(GameEvent.Event_FlutterText_Add, null, (_kind, text) => notices.push(text));
  vi.spyOn(BagModel.Ins, "GetItemIdDataCount").mockReturnValue(vouchers);
  const paid = vi.spyOn(Q7Platform, "Pay").mockReturnValue();
  const asked = vi.spyOn(ports.windows, "OpenWin").mockReturnValue();
  GSdk.GSDKPay(12);
  return { notices, paid, question: asked.mock.lastCall?.[1] as VoucherData | undefined };
}

it("pays with money when the vouchers do not suffice", () => {
  const { paid, question } = pay(5);
  expect(question).toBeUndefined();
  expect(paid.mock.lastCall?.[0]).toMatchObject({ productId: "12", productCount: "1", amount: "600" });
});

it("offers enough vouchers first, and money as the other answer", () => {
  const { paid, question } = pay(6);
  expect(paid).not.toHaveBeenCalled();
  const send = vi.spyOn(MainSocket.Ins, "sendOnce").mockReturnValue();
  question?.clickFun();
  expect(send.mock.lastCall).toMatchObject([MsgId.bagUseItem, { count: 6, params: [12] }]);
  question?.clickCancelFun();
  expect(paid).toHaveBeenCalledOnce();
});

it("takes no money where payments are closed", () => {
  LoginModel.Ins.userData.serverData.serverId = 9;
  expect(pay(0)).toMatchObject({ notices: ["充值关闭"] });
  LoginModel.Ins.userData.serverData.serverId = 1;
  Q7Platform.platformData.adAndRechargeIsClose = true;
  const { notices, paid } = pay(0);
  expect(notices).toEqual(["暂不支持充值"]);
  expect(paid).not.toHaveBeenCalled();
});

it.each([
  ["the pack that replaces adverts", true, 0, { messages: 1, adverts: 0, claims: 0 }],
  ["the privilege to skip them", false, 1, { messages: 0, adverts: 0, claims: 1 }],
  ["neither", false, 0, { messages: 0, adverts: 1, claims: 0 }],
])("gives the award of an advert to a player with %s", (_, hasPack, privilege, expected) => {
  vi.spyOn(TeHuiShopModel.Ins, "CheckFreeADBuy").mockReturnValue(hasPack);
  vi.spyOn(PrivilegeModel.Ins, "GetActivatedPgWithType").mockReturnValue(privilege);
  const message = vi.spyOn(MainSocket.Ins, "sendMsg").mockReturnValue();
  const advert = vi.spyOn(Q7Platform, "ShowWxAd").mockReturnValue();
  const claim = vi.spyOn(PhpManager, "GetAdAward").mockReturnValue();
  GSdk.GSDKAd(7);
  const calls = { messages: message, adverts: advert, claims: claim };
  expect(
    Object.fromEntries(Object.entries(calls).map(([name, spy]) => [name, spy.mock.calls.length])),
  ).toEqual(expected);
});
