import { beforeAll, expect, it, vi } from "vitest";
import { CFG, CfgMgr, Language } from "../../base";
import type { UiComponent } from "../../engine";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { Tables } from "../../shared/tables";
import type { MoneyDrawingKind } from "../../shared/tables/moneyDrawing";
import { registerWindows, UIMgr } from "../../ui";
import { frames, press, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { startItems } from "../common/fixture";
import { MoneyDrawingModel } from "./MoneyDrawingModel";
import { MoneyDrawingView } from "./MoneyDrawingView";
import layout from "./MoneyDrawingView.ui";

const name = "MoneyDrawingView";
const kind = {
  freeTime: 1,
  maxTime: 5,
  adTime: 0,
  usedTxt: "",
  btnTxt: "",
  endTxt: "",
  title: "",
  refTxt: "",
  consume: { type: 3, id: 0, count: 15 },
  effId: 0,
  effSize: 1,
} as unknown as MoneyDrawingKind;

beforeAll(() => {
  vi.spyOn(Language, "GetStr").mockImplementation((key) => key);
  startItems();
  const tables = {
    moneyDrawingGlobalConfig: { 1: kind, 2: kind },
    moneyDrawingConfig: {},
    mainlineconfig: {},
  };
  CfgMgr.Ins.SetTables({ ...CFG, ...tables } as unknown as Tables);
  registerWindows({ MoneyDrawingView });
  servePackages(pieces, layout);
});

it("pays no draw for a second tap on one that was free, and asks for the last one when the player leaves", async () => {
  const send = vi.spyOn(MainSocket.Ins, "sendOnce").mockReturnValue();
  MoneyDrawingModel.Ins.SAlchemyInfo({ times: [], adTimes: [] });
  UIMgr.Instance.OpenWin(name, [1]);
  while (!UIMgr.Instance.CheckViewIsOpenAndLoadOver(name)) await frames();
  await frames(40);
  const button = (UIMgr.Instance.GetWin(name)!.viewIns as UiComponent).getChildByPath("AnimNode.FreeBtn")!;
  const draw = () => press(button);
  draw();
  await frames(45);
  expect(send.mock.calls).toEqual([[MsgId.alchemyAlchemy, { id: 1, ts: 1 }]]);
  draw();
  MoneyDrawingModel.Ins.SAlchemyInfo({ times: [1], adTimes: [] });
  await frames(45);
  expect(send).toHaveBeenCalledOnce();
  MoneyDrawingModel.Ins.SAlchemyInfo({ times: [], adTimes: [] });
  draw();
  UIMgr.Instance.CloseWin(name);
  await frames(30);
  expect(send).toHaveBeenCalledTimes(2);
});
