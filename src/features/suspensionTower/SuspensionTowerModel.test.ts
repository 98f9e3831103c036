import { beforeEach, expect, it, vi } from "vitest";
import { CfgMgr } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import { comm, fuben } from "../../net/schema/schema.js";
import type { Tables } from "../../shared/tables";
import { CommModel } from "../common/CommModel";
import { SuspensionTowerModel } from "./SuspensionTowerModel";

const model = SuspensionTowerModel.Ins;
const send = vi.spyOn(MainSocket.Ins, "sendMsg").mockReturnValue();

/** Two towers: floors 1 to 3, and 4 to 5. */
const floor = (selfId: number) => ({ selfId, towerId: selfId > 3 ? 2 : 1, reward: [selfId] });
CfgMgr.Ins.SetTables({
  impendingTowerconfig: Object.fromEntries([1, 2, 3, 4, 5].map((id) => [id, floor(id)])),
  impendingTowerGlobalConfig: { dailyPastCount: 1 },
} as unknown as Tables);
model.OnInit();
CommModel.Ins.OnInit();

/** The server tells how far the player is, and perhaps in which tower. */
function tell(id: number, awards: number[] = [], tower?: string): void {
  CommModel.Ins.Clear();
  model.OnInit();
  if (tower) CommModel.Ins.Setting(new comm.Setting({ key: "TowerId", val: tower }));
  send.mockClear();
  model.SSkyTowerInfo(new fuben.SFloatTowerInfo({ id, awards, sweepTimes: 0, freeTimes: 2 }));
}

beforeEach(() => {
  model.SSkyTowerSweep(new fuben.SFloatTowerSweep());
});

it.each([
  { id: 0, awards: [0, 0], tower: undefined, cur: 1, view: 0, red: 2, goods: [] },
  { id: 2, awards: [0, 0], tower: undefined, cur: 1, view: 2, red: 3, goods: [2] },
  { id: 3, awards: [0, 0], tower: "1", cur: 1, view: 3, red: 4, goods: [3] },
  // Nobody has told of the chest.
  { id: 3, awards: [], tower: "1", cur: 1, view: 3, red: 3, goods: [3] },
  { id: 3, awards: [1, 0], tower: "2", cur: 2, view: 0, red: 3, goods: [3] },
  // The step to the second tower was lost with the line.
  { id: 4, awards: [1, 0], tower: "1", cur: 2, view: 1, red: 3, goods: [4] },
])("stands on floor $id, chests $awards, tower $tower", ({ id, awards, tower, cur, view, red, goods }) => {
  tell(id, awards, tower);
  expect([model.curTowerId, model.GetViewFloor(), model.GetRedNums()]).toEqual([cur, view, red]);
  expect(model.GetCurPassedAwards()).toEqual(goods);
  // What the server does not know yet it learns.
  const asked = tower ? [] : [[MsgId.commSettingUpdate, { key: "TowerId", val: `${cur}` }]];
  expect(send.mock.calls).toEqual(asked);
});

it("lists a tower from its chest down to the ground", () => {
  tell(4, [1, 0], "2");
  const list = model.GetViewTowerDatasSort();
  expect(list.map((row) => [row.GetFloor(), row.chestNode, row.visualNode, row.GetState()])).toEqual([
    [3, true, false, false],
    [2, false, false, false],
    [1, false, false, true],
    [0, false, true, false],
  ]);
});

it("offers the next floor but on a tower's top", () => {
  expect([1, 2, 3, 4, 5].map((id) => model.CanGetNextFloor(id))).toEqual([true, true, false, true, false]);
});

it.each([
  [2, [0, 0], "1", 1],
  [3, [0, 0], "1", 1],
  [3, [1, 0], "1", 2],
  [5, [1, 1], "2", 2],
])("moves on from floor %i with chests %j of tower %s to tower %i", (id, awards, tower, next) => {
  tell(id, awards, tower);
  model.GetToNextTower();
  expect([model.curTowerId, send.mock.calls.length]).toEqual([next, Number(next !== Number(tower))]);
});

it("knows an opened chest, also behind the end of the server's list", () => {
  tell(5, [1], "2");
  expect(model.canOpenChest).toBe(true);
  model.SSkyTowerAward(new fuben.FloatTowerAward({ index: 2 }));
  expect([model.awardState, model.canOpenChest]).toEqual([[1, 1], false]);
});
