import { beforeEach, expect, it, vi } from "vitest";
import challenge from "../../../content/tables/challenge";
import { CfgMgr } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import { fuben } from "../../net/schema/schema.js";
import type { Tables } from "../../shared/tables";
import { ChallengeModel, FloorState } from "./ChallengeModel";

const model = ChallengeModel.Ins;
const send = vi.spyOn(MainSocket.Ins, "sendMsg").mockReturnValue();
const dungeonConfig = {
  1: { index: 2, title: "a" },
  2: { index: 1, title: "b" },
  3: { index: 2, title: "c" },
};

beforeEach(() => {
  CfgMgr.Ins.SetTables({ ...challenge, dungeonConfig } as unknown as Tables);
  model.OnInitCache();
  send.mockClear();
});

const tell = (info: Partial<fuben.SSkytowerInfo>) => model.SChallengeInfo(new fuben.SSkytowerInfo(info));

it("lets only the floor above the last one be fought", () => {
  tell({ passId: 2 });
  expect([1, 2, 3, 4].map((floor) => model.GetChallengeDetailEntryState(floor))).toEqual([
    FloorState.Passed,
    FloorState.Passed,
    FloorState.Next,
    FloorState.Locked,
  ]);
  for (const floor of [2, 4, 3]) model.ChallengeEnter(floor);
  expect(send.mock.calls).toEqual([[MsgId.skytowerBattleInit, { id: 3 }, undefined]]);
});

it.each([
  { times: 0, price: undefined, red: 2 },
  { times: 2, price: undefined, red: 2 },
  { times: 3, price: 20, red: 1 },
  { times: 5, price: 60, red: 1 },
  { times: 9, price: 60, red: 1 },
  { times: 3, sweepTimes: 1, price: 20, red: 0 },
])("asks $price diamonds after $times challenges", ({ price, red, ...info }) => {
  tell({ passId: 1, ...info });
  expect([model.GetPrice()?.count, model.GetMainRedNums()]).toEqual([price, red]);
});

it("counts a stage as waiting until its awards were taken", () => {
  tell({ passId: 12, awards: [1] });
  expect(model.GetCommAwardRedNums()).toBe(1);
  model.SChallengeCommAward({ index: 2 });
  expect([model.GetCommAwardRedNums(), model.GetCommAwardCurState()]).toEqual([0, [1, 1]]);
  model.SChallengeCommAward({ index: 5 });
  expect(model.GetCommAwardCurState()).toEqual([1, 1, 0, 0, 1]);
});

it("lists the modes by their place on the hub", () => {
  expect(model.GetChallengeMainEntries().map(({ title }) => title)).toEqual(["b", "a", "c"]);
});
