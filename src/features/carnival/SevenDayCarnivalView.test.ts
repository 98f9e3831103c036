import { afterAll, beforeAll, expect, it, vi } from "vitest";
import tabs from "../../../content/tables/tabs";
import { CFG, CfgMgr, TimeUtil } from "../../base";
import type { UiObject } from "../../engine";
import { openPackage } from "../../engine/kit/fixture";
import { other } from "../../net/schema/schema.js";
import { AwardState } from "../../shared/awardState";
import type { Tables } from "../../shared/tables";
import { registerWindows, UIMgr } from "../../ui";
import { frames, press, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { CommModel } from "../common/CommModel";
import { startItems } from "../common/fixture";
import { CarnivalModel, CarnivalPage } from "./CarnivalModel";
import { SevenDayCarnivalView } from "./SevenDayCarnivalView";
import layout from "./SevenDayCarnivalView.ui";

const windows = UIMgr.Instance;
const name = "SevenDayCarnivalView";
const model = CarnivalModel.Ins;

beforeAll(async () => {
  startItems();
  const task = { taskType: 3, taskTargetCount: 5, taskContent: "{0}", taskAward: [], taskCodeAward: 1 };
  const tables = {
    ...tabs,
    carnivalConfig: { 1: { 1: { name: "", task: [1], goods: [7] } } },
    carnivalTaskConfig: { 1: task },
    carnivalGoodsConfig: { 7: { id: 7, name: "", buyCount: 2, freeAwards: [], price: 60 } },
    carnivalCodeAwardConfig: { 1: {} },
  };
  CfgMgr.Ins.SetTables({ ...CFG, ...tables } as unknown as Tables);
  vi.spyOn(TimeUtil, "GetServerTime").mockReturnValue(5000);
  vi.spyOn(CommModel.Ins, "CSetting").mockReturnValue();
  registerWindows({ SevenDayCarnivalView });
  servePackages(layout);
  await openPackage("Comm", pieces.components);
  model.OnPlayerInit();
  const list = [{ status: AwardState.Open, progress: 1 }];
  model.SNHInfo(new other.SJiaNianHuaInfo({ time: 5000, gear: 1, scoreStatus: [], dayTask: [{ list }] }));
});
afterAll(() => void vi.restoreAllMocks());

it("sells no basket that late news has brought under a finger", async () => {
  const buy = vi.spyOn(model, "CJiaNianHuaBuy").mockReturnValue();
  windows.OpenWin(name);
  await frames(40);
  vi.spyOn(model, "GetFirstRedChildTab").mockReturnValue(CarnivalPage.Gifts);
  model.SNHTask({ dayIndex: 1, taskIndex: 1, status: AwardState.Claimed, progress: 5 });
  await frames();
  const button = windows.GetWin(name)!.viewIns!.getChildByPath("Node.giftList.item0.BuyBtn") as UiObject;
  press(button);
  expect(buy).not.toHaveBeenCalled();
  await frames(40);
  press(button);
  expect(buy).toHaveBeenCalledWith(7);
});
