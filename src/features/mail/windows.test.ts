import { afterEach, beforeAll, beforeEach, expect, it, type MockInstance, vi } from "vitest";
import { Language, TimeUtil, type WindowName } from "../../base";
import type { UiInput, UiObject } from "../../engine";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import { comm, mail } from "../../net/schema/schema.js";
import { registerWindows, UIMgr } from "../../ui";
import { frames, press, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { startItems } from "../common/fixture";
import { GiftExchangeModel } from "./GiftExchangeModel";
import code from "./GiftExchangeView.ui";
import { MailModel } from "./MailModel";
import box from "./MailView.ui";
import { GiftExchangeView, MailDetailView, MailView } from "./windows";

const windows = UIMgr.Instance;
const now = 1_000_000;
let send: MockInstance<MainSocket["sendMsg"]>;

beforeAll(() => {
  startItems();
  registerWindows({ GiftExchangeView, MailDetailView, MailView });
  servePackages(pieces, box, code);
});
beforeEach(() => {
  vi.spyOn(Language, "GetStr").mockReturnValue("{0}d {1}h");
  vi.spyOn(TimeUtil, "GetServerTime").mockReturnValue(now);
  send = vi.spyOn(MainSocket.Ins, "sendMsg").mockReturnValue(undefined as never);
});
afterEach(async () => {
  for (const name of ["GiftExchangeView", "MailDetailView", "MailView"] as const) windows.CloseWin(name);
  await frames(30);
  vi.restoreAllMocks();
});

const node = (path: string) => {
  const [window = "", ...rest] = path.split(".");
  return windows.GetWin(window)!.viewIns!.getChildByPath(`AnimNode.${rest.join(".")}`) as UiObject;
};
/** Until the window has sprung open. */
async function loaded(name: WindowName): Promise<void> {
  while (!windows.CheckViewIsOpenAndLoadOver(name)) await frames();
  await frames(40);
}
/** The requests since the last look. */
const asked = () => send.mock.calls.splice(0).map(([id, message]) => [id, message]);

it("shows how long letters are kept, reads one when it opens, and has it taken away once nothing is left", async () => {
  const diamonds = new comm.Award({ type: 3, count: 5 });
  const list = [
    new mail.Mail({ mailId: "a", title: "gift", expiredTime: now + 90_000, attachmentList: [diamonds] }),
    new mail.Mail({ mailId: "b", title: "old", expiredTime: now - 5, status: 1 }),
  ];
  windows.OpenWin("MailView");
  await loaded("MailView");
  expect(node("MailView.Empty").visible).toBe(true);
  MailModel.Ins.SMailList(new mail.SMailList({ list, isClear: true }));
  send.mockClear();
  await frames();
  const times = ["item0", "item1"].map((item) => node(`MailView.MailList.${item}.TimeText`).text);
  expect([node("MailView.Empty").visible, times]).toEqual([false, ["1d 1h", "0d 0h"]]);

  const detail = async (item: string) => {
    press(node(`MailView.MailList.${item}`));
    await loaded("MailDetailView");
  };
  const closeBtn = () => node("MailDetailView.ManualNode.TcTitleNode.CloseBtn");
  await detail("item0");
  expect(asked()).toEqual([[MsgId.mailRead, { mailIds: ["a"] }]]);
  press(node("MailDetailView.ManualNode.GetBtn"));
  press(closeBtn());
  expect(asked()).toEqual([[MsgId.mailGetAtt, { type: 1, mailIds: ["a"] }]]);
  await frames(30);

  await detail("item1");
  expect(node("MailDetailView.ManualNode.GetBtn").visible).toBe(false);
  press(closeBtn());
  expect(asked()).toEqual([[MsgId.mailDelete, { type: 1, mailIds: ["b"] }]]);
});

it("sends any text as a gift code but none, and the developers' word", async () => {
  windows.OpenWin("GiftExchangeView");
  await loaded("GiftExchangeView");
  const open = vi.spyOn(windows, "OpenWin").mockReturnValue();
  const redeem = (text: string) => {
    (node("GiftExchangeView.InputText") as UiInput).text = text;
    press(node("GiftExchangeView.OkBtn"));
    return asked();
  };
  expect(redeem("")).toEqual([]);
  expect(redeem("#qakrutvdw")).toEqual([]);
  expect(open).toHaveBeenCalledWith("GmWin");
  expect(redeem("#qakrutvdw ")).toEqual([[MsgId.commCdkey, { cdkey: "#qakrutvdw " }]]);

  const close = vi.spyOn(windows, "CloseWin");
  GiftExchangeModel.Ins.SCdkey(new comm.SCdkey({ status: 1 }));
  expect(close).not.toHaveBeenCalled();
  GiftExchangeModel.Ins.SCdkey(new comm.SCdkey());
  expect(close).toHaveBeenCalledWith("GiftExchangeView");
});
