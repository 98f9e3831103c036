import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CFG, CfgMgr, EventSystem, GameEvent } from "../../base";
import { page, type UiObject, type UiProgressBar } from "../../engine";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { Tables } from "../../shared/tables";
import { registerWindows, UIMgr } from "../../ui";
import { frames, press, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { startItems } from "../common/fixture";
import { PlatformManager } from "../platform/PlatformManager";
import { PlatformType } from "../platform/Q7Platform";
import { GameMomentModel } from "./GameMomentModel";
import layout from "./GameMomentView.ui";
import { GameMomentView } from "./windows";

const model = GameMomentModel.Ins;
const gold = { type: 2, id: 0, count: 5 };

beforeAll(() => {
  startItems();
  CfgMgr.Ins.SetTables({
    ...CFG,
    gameCircleGlobalConfig: {
      firstCount: 1,
      secondCount: 5,
      firstAwards: gold,
      secondAwards: gold,
      ruletextId: 1,
      point: [3, 6, 10],
      chestAwards: [[gold], [gold], [gold]],
    },
  } as unknown as Tables);
  PlatformManager.init(PlatformType.NuvWx);
  servePackages(pieces, layout);
  registerWindows({ GameMomentView });
});
beforeEach(() => void vi.spyOn(console, "warn").mockReturnValue());
afterEach(async () => {
  UIMgr.Instance.CloseWin("GameMomentView");
  await frames(30);
  vi.restoreAllMocks();
});

const node = (path: string) =>
  UIMgr.Instance.GetWin("GameMomentView")!.viewIns!.getChildByPath(`AnimNode.${path}`) as UiObject;
async function open(): Promise<void> {
  UIMgr.Instance.OpenWin("GameMomentView");
  while (!UIMgr.Instance.CheckViewIsOpenAndLoadOver("GameMomentView")) await frames();
  await frames(40);
}

it("shows how far the chests are, and claims what was done today", async () => {
  const send = vi.spyOn(MainSocket.Ins, "sendMsg").mockReturnValue(undefined as never);
  await open();
  model.SWxClubInfo({ awardTimes: 4, visitAward: 0, zhanAward: 0, visitTimes: 1 });
  model.GetGameHunDataBack({ like_num: 4 });
  const chest = (index: number) => [
    node(`progressList.item${index}.darkNode`).visible,
    (node(`progressList.item${index}.slider`) as UiProgressBar).value,
  ];
  expect([chest(0), chest(1), chest(2)[0]]).toEqual([[true, 4 / 3], [false, 1 / 3], false]);
  press(node("missionList.item1.getBtn"));
  press(node("missionList.item0.getBtn"));
  expect(send.mock.calls.map(([id, message]) => [id, message])).toEqual([
    [MsgId.commWxClubAward, { flag: 1 }],
  ]);
  model.SWxClubAward({ flag: 1 });
  press(node("missionList.item0.getBtn"));
  expect([send.mock.calls.length, model.IsCanGetAward()]).toEqual([1, 0]);
});

it("lays the host's button over its own, away while something stands above it", async () => {
  const host = { onTap: vi.fn(), show: vi.fn(), hide: vi.fn(), destroy: vi.fn() };
  const offered: Record<string, unknown> = {
    GetWxPos: (x: number, y: number) => ({ leftPos: x / 2, topPos: y / 2 }),
    GetWxSize: (width: number, height: number) => ({ w: width / 2, h: height / 2 }),
    pqCreateGameClubButton: () => host,
  };
  await open();
  const free = (isFree: boolean) => {
    EventSystem.DispatchEvent(GameEvent.GameMomentShowBtn, isFree);
    return node("goToBtn").visible;
  };
  // Without a club on the page the game's own button always stays.
  expect([free(false), free(true)]).toEqual([true, true]);
  UIMgr.Instance.CloseWin("GameMomentView");
  await frames(30);
  vi.spyOn(page, "global").mockImplementation((name) => offered[name] as never);
  await open();
  expect([host.show.mock.calls.length, node("goToBtn").visible]).toEqual([1, false]);
  expect([free(false), host.hide.mock.calls.length]).toEqual([true, 1]);
  UIMgr.Instance.CloseWin("GameMomentView");
  await frames(30);
  expect(host.destroy).toHaveBeenCalledOnce();
});
