import { beforeAll, expect, it } from "vitest";
import { CfgMgr } from "../../base";
import type { UiComponent } from "../../engine";
import type { Tables } from "../../shared/tables";
import { registerWindows, UIMgr } from "../../ui";
import { frames, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { startItems } from "../common/fixture";
import { LimitGiftView } from "./LimitGiftView";
import layout from "./LimitGiftView.ui";
import { TeHuiShopModel } from "./TeHuiShopModel";

const model = TeHuiShopModel.Ins;
const windows = UIMgr.Instance;

beforeAll(() => {
  startItems();
  const pack = {
    id: 1,
    arrange: 1,
    EnterName: "Gift1",
    goodsName: "pack",
    awards: [{ type: 2, id: 0, count: 9 }],
  };
  CfgMgr.Ins.SetTables({ directGoodsConfig: { 1: pack } } as unknown as Tables);
  registerWindows({ LimitGiftView });
  servePackages(pieces, layout);
});

it("thanks for a purchase, and for no other news of its pack", async () => {
  const news = (endTime: number, status = 0) => model.SGiftUpdate({ id: 1, endTime, status } as never);
  const open = async () => {
    news(-1);
    windows.OpenWin("LimitGiftView", 1);
    while (!windows.CheckViewIsOpenAndLoadOver("LimitGiftView")) await frames();
  };
  const isThanking = () =>
    (windows.GetWin("LimitGiftView")!.viewIns!.getChild("AnimNode") as UiComponent).getChild("buyOverTxt")!
      .visible;
  await open();
  news(-1);
  expect(isThanking()).toBe(false);
  news(0, 1);
  news(0);
  await frames(100);
  expect(isThanking()).toBe(true);
  windows.CloseWin("LimitGiftView");
  await frames(60);
  // One that goes by itself takes its window along.
  await open();
  news(0);
  await frames(60);
  expect(windows.CheckViewIsOpen("LimitGiftView")).toBe(false);
});
