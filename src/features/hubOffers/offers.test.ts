/*
 * Tests two sale events on the content tables, with the clock, sending, payment and the player's
 * money replaced by spies. `beforeAll` sets the tables and starts the discount event by an
 * activity update. The first test works on the periodic model alone; the second opens the discount
 * window and drives it by pressing buttons. Both use the shared singletons, and the second ends
 * its event as its last step.
 */
import { afterAll, beforeAll, expect, it, vi } from "vitest";
import goods from "../../../content/tables/hubEvents";
import { CFG, CfgMgr, TimeUtil } from "../../base";
import type { UiObject } from "../../engine";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import { operact } from "../../net/schema/schema.js";
import type { Tables } from "../../shared/tables";
import { registerWindows, UIMgr } from "../../ui";
import { frames, press, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { ActivityModel } from "../activity/ActivityModel";
import { startBag } from "../bag/fixture";
import { GSdk } from "../platform/GSdk";
import { PlayerModel } from "../player/PlayerModel";
import { OnlyDiscountModel } from "./OnlyDiscountModel";
import { OnlyDiscountView } from "./OnlyDiscountView";
import layout from "./OnlyDiscountView.ui";
import { PeriodicGiftModel } from "./PeriodicGiftModel";

/**
 * The packs under these two ids come from the tables; just the activity rows are made up here.
 */
const event = 4004;
const shelf = 5004;
const row = { openId: event, actType: 7, name: "a week", duration: 100, enterSysName: "a hub" };
/**
 * The fixed clock: a `begTime` of 1 and an `endTime` of 1060 put an event under way.
 */
const now = 1000;
const windows = UIMgr.Instance;

beforeAll(() => {
  startBag();
  // Later spreads win, so `goods` replaces tables of the same name in `CFG`, and the activity
  // table ends up with these two events alone.
  const tables = {
    ...CFG,
    ...goods,
    actOpenConfig: { [event]: row, [shelf]: { ...row, openId: shelf, actType: 10 } },
    zhigouRechargeConfig: {},
  };
  CfgMgr.Ins.SetTables(tables as unknown as Tables);
  registerWindows({ OnlyDiscountView });
  servePackages(pieces, layout);
  vi.spyOn(TimeUtil, "GetServerTime").mockReturnValue(now);
  ActivityModel.Ins.SOperActUpdate(new operact.Act({ id: event, begTime: 1, endTime: now + 60 }));
});
afterAll(() => vi.restoreAllMocks());

const part = (index: number, name: string) =>
  windows
    .GetWin("OnlyDiscountView")!
    .viewIns!.getChildByPath(`Node.AwardList.item${index}.${name}`) as UiObject;
/**
 * Read by position, so a change in the order of the list shows as a changed array.
 */
const names = () => [0, 1, 2].map((index) => part(index, "Name").text);

it("calls nobody to a free pack once its shelf is gone", () => {
  const model = PeriodicGiftModel.Ins;
  model.OnPlayerInit();
  const tell = (begTime: number) =>
    ActivityModel.Ins.SOperActUpdate(new operact.Act({ id: shelf, begTime, endTime: now + 60 }));
  tell(1);
  expect(model.GetRedNums(shelf)).toBe(1);
  // Only the activity changes here, not the packs, so the fall from 1 to 0 comes from the check of
  // the event in `GetRedNums`.
  tell(0);
  expect(model.GetRedNums(shelf)).toBe(0);
});

it("keeps what sells out under the finger until the page is shown anew, and sells nothing of an event that is over", async () => {
  const send = vi.spyOn(MainSocket.Ins, "sendOnce").mockReturnValue();
  const pay = vi.spyOn(GSdk, "GSDKPay").mockReturnValue();
  const money = vi.spyOn(PlayerModel.Ins, "GetMoney_Type").mockReturnValue(69);
  // The second pack has been had twice, so the count of 3 reported further down sells it out.
  OnlyDiscountModel.Ins.C_operActSpecialBuyInfo({ id: event, times: [0, 2] });
  windows.OpenWin("OnlyDiscountView", event);
  // Entries are looked up by path, which needs a window that is open and loaded; the further
  // frames give the list time to settle.
  while (!windows.CheckViewIsOpenAndLoadOver("OnlyDiscountView")) await frames();
  await frames(40);

  press(part(1, "BuyBtn"));
  // With 69 the player is one short and nothing is sent; at 70 the same press sends the request.
  expect(send).not.toHaveBeenCalled();
  money.mockReturnValue(70);
  press(part(1, "BuyBtn"));
  expect(send.mock.calls).toEqual([[MsgId.operActSpecialBuy, { id: event, index: 2 }]]);
  const before = names();
  OnlyDiscountModel.Ins.C_operActSpecialBuy({ id: event, index: 2, times: 3 });
  // The button already reads sold out, yet the names have kept their places.
  expect([names(), part(1, "BuyBtn.Txt").text]).toEqual([before, "已售罄"]);
  press(part(1, "BuyBtn"));
  // Still one call in all: the press on the sold-out pack has sent nothing.
  expect(send).toHaveBeenCalledOnce();

  windows.ShowView("OnlyDiscountView", true, event);
  // Shown anew, the list is sorted again: the sold-out pack has left the first three places, the
  // third has moved up, and one from further down follows it.
  expect(names()).toEqual([before[0], before[2], "满篮"]);

  press(part(2, "BuyBtn"));
  expect(pay.mock.calls).toEqual([[507]]);
  // An update with nothing but the id ends the event. The next press adds no second payment, and
  // the entries stay as they were.
  ActivityModel.Ins.SOperActUpdate(new operact.Act({ id: event }));
  press(part(2, "BuyBtn"));
  expect([pay.mock.calls.length, names()]).toEqual([1, [before[0], before[2], "满篮"]]);
});
