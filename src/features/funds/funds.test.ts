import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import funds from "../../../content/tables/funds";
import tabs from "../../../content/tables/tabs";
import { CfgMgr, EventSystem, GameEvent } from "../../base";
import { operact, other } from "../../net/schema/schema.js";
import { AwardState } from "../../shared/awardState";
import type { Tables } from "../../shared/tables";
import { PlayerModel } from "../player/PlayerModel";
import { FundColumn } from "./Fund";
import { fundSteps } from "./fundSteps";
import { GrowthFundModel } from "./GrowthFundModel";
import { NewBeeHeroModel } from "./NewBeeHeroModel";

const growth = GrowthFundModel.Ins;
const heroes = NewBeeHeroModel.Ins;
const setLevel = (level: number) => vi.spyOn(PlayerModel.Ins, "GetPlayerLevel").mockReturnValue(level);
const { Free, Basic, Advanced } = FundColumn;
const { Open, Claimed, Claimable, Locked } = AwardState;

beforeAll(() => CfgMgr.Ins.SetTables({ ...funds, ...tabs, menuTableConfig: [] } as unknown as Tables));
beforeEach(() => {
  for (const model of [growth, heroes]) {
    model.Clear();
    model.OnPlayerInit();
  }
  setLevel(13);
});

const gear = (number = 1) => growth.GetGearData(number)!;
const states = (row: number) => [Free, Basic, Advanced].map((column) => gear().StateOf(row, column));

it("gives a column of the growth fund once it is bought and the level is reached", () => {
  expect([states(0), states(1)]).toEqual([
    [Claimable, Locked, Locked],
    [Open, Open, Open],
  ]);
  growth.SGrowFundCharge(new other.SGrowFundCharge({ gear: 1, chargeType: Basic }));
  growth.SGrowFundAward(new other.GrowFundAward({ id: 1 }));
  expect(states(0)).toEqual([Claimed, Claimable, Locked]);
});

it("lets the first row that waits be claimed, and no other", () => {
  setLevel(17);
  growth.SGrowFundInfo(new other.SGrowFundInfo({ award: [1] }));
  const claim = vi.fn();
  const rows = fundSteps(gear(), { claim });
  expect(rows.map(({ columns: [free] }) => free.claim !== undefined).indexOf(true)).toBe(1);
  expect(rows.filter(({ columns: [free] }) => free.claim)).toHaveLength(1);
  // Columns that are for sale have a lock on every row.
  expect(rows.every(({ columns: [, basic] }) => basic.state === Locked)).toBe(true);
});

it("looks at the row behind the first that waits, else at the next to be reached", () => {
  const look = (level: number, award: number[]) => {
    setLevel(level);
    growth.SGrowFundInfo(new other.SGrowFundInfo({ award }));
    return gear().GetScrollIndex();
  };
  const all = Array(10).fill(1);
  expect([look(5, []), look(12, []), look(16, [1, 1, 1]), look(30, all)]).toEqual([0, 1, 3, 9]);
});

it("opens a gear at the last level of the one before, and closes when all is claimed", () => {
  const count = (level: number) => {
    setLevel(level);
    return growth.GetTabDataList().length;
  };
  expect([count(1), count(29), count(30), count(50)]).toEqual([1, 1, 2, 3]);
  growth.SGrowFundInfo(new other.SGrowFundInfo({ award: Array(29).fill(7) }));
  expect(growth.CheckSystemOpen()).toBe(true);
  growth.SGrowFundInfo(new other.SGrowFundInfo({ award: Array(30).fill(7) }));
  expect(growth.CheckSystemOpen()).toBe(false);
});

it("leads past the first row of a hero fund to the next that waits, else to the last that is reached", () => {
  const look = (progress: number, award: number[]) => {
    heroes.OnPlayerInit();
    heroes.SGrowFundInfo(new operact.SHeroRecInfo({ id: 2001, progress, award }));
    return heroes.GetGearData(2001)!.GetScrollIndex();
  };
  const all = Array(10).fill(1);
  expect([look(0, []), look(200, [0, 1, 1, 0]), look(160, all), look(9999, all)]).toEqual([0, 3, 3, 9]);
});

it("keeps nothing of a hero fund for the one that comes again under its id", () => {
  const fund = () => heroes.GetGearData(2001)!;
  heroes.SGrowFundInfo(new operact.SHeroRecInfo({ id: 2001, buy: 2, progress: 60, award: [1] }));
  expect([fund().StateOf(0, Free), fund().StateOf(1, Basic), fund().StateOf(1, Advanced)]).toEqual([
    Claimed,
    Locked,
    Claimable,
  ]);
  expect(fund().StateOf(2, Free)).toBe(Open);
  heroes.SHeroRecAward(new operact.SHeroRecAward({ id: 2001, index: 2, award: 5 }));
  expect(fund().StateOf(1, Advanced)).toBe(Claimed);
  EventSystem.DispatchEvent(GameEvent.Event_ActiveOpen, [2, 2001]);
  heroes.SGrowFundInfo(new operact.SHeroRecInfo({ id: 2001 }));
  expect([fund().progress, fund().GetGearsCharge(Advanced), fund().GetGearsAwardsState(0, Free)]).toEqual([
    0,
    false,
    false,
  ]);
});
