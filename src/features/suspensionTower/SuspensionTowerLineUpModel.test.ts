import { beforeEach, expect, it, vi } from "vitest";
import { CFG, CfgMgr, EventSystem, GameEvent } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import { fuben } from "../../net/schema/schema.js";
import type { Tables } from "../../shared/tables";
import { enterWithHeroes, entry, startHeroes } from "../hero/fixture";
import { SuspensionTowerLineUpModel } from "./SuspensionTowerLineUpModel";

const model = SuspensionTowerLineUpModel.Ins;
const send = vi.spyOn(MainSocket.Ins, "sendMsg").mockReturnValue();
const notices: string[] = [];

startHeroes();
const never = [[1, 9999, 0]];
CfgMgr.Ins.SetTables({
  ...CFG,
  impendingTowerLineupconfig: [[], never, [], []].map((cond, index) => ({ id: index + 1, cond })),
  impendingTowerGlobalConfig: { limitHeroCount: 3 },
  bottomTabConfig: [],
} as unknown as Tables);
vi.mock("../../ui/notice/notify", async (original) => ({
  ...(await original<object>()),
  AddNotify_C: (text: string) => notices.push(text),
}));

/** To the last request, or to an earlier one. */
const answer = (fighters: number[], flag = 1, request?: number) =>
  model.SBatllInfo(Object.assign(new fuben.FloatTowerFighter({ fighters, flag }), { $arg: request }));
const cells = () => model.grids.map(({ heroId }) => heroId);
const waiting = () => model.GetBattleHeroListSort().map(({ heroCon }) => heroCon.id);
/** The line-ups that were asked for. */
const asked = () =>
  send.mock.calls
    .filter(([id]) => id === MsgId.floatTowerSetFighter)
    .map(([, message]) => (message as { fighters: number[] }).fighters);

beforeEach(() => {
  enterWithHeroes([1, 2, 3, 4].map((id) => entry(id, { level: id === 4 ? 3 : 1 })));
  model.Clear();
  model.OnPlayerInit();
  answer([0, 0, 0, 0]);
  send.mockClear();
  notices.length = 0;
});

it("lets the strongest take the free cells in their order, up to the limit", () => {
  // By quality, stars and level; equals from the roster come before the main line-up.
  expect(waiting()).toEqual([3, 2, 4, 1]);
  model.CSetOneKeyBattleInfo();
  answer([0, 0, 0, 1]);
  model.CSetOneKeyBattleInfo();
  expect(asked()).toEqual([
    [3, 0, 2, 4],
    [3, 0, 2, 1],
  ]);
  expect(cells()).toEqual([3, 0, 2, 1]);
});

it("lets quick taps build on one another, whatever the server answers to the first", () => {
  const numbers = () => send.mock.calls.map(([, , , , number]) => number as number);
  model.CSetBattleInfo(1, 3);
  model.CSetBattleInfo(3, 2);
  const [first, last] = numbers();
  answer([3, 0, 0, 0], 1, first);
  expect([asked().at(-1), cells()]).toEqual([
    [3, 0, 2, 0],
    [3, 0, 2, 0],
  ]);
  answer([], 0, last);
  expect([cells(), waiting()]).toEqual([
    [3, 0, 0, 0],
    [2, 4, 1],
  ]);
});

it("says why nobody comes or goes", () => {
  model.CSetOneKeyStepDownInfo();
  answer([1, 0, 2, 3]);
  expect([model.GetCanBattleGridId(), model.HaveEmptyGrid(), model.GetRedNums()]).toEqual([-1, false, 0]);
  model.CSetOneKeyBattleInfo();
  expect([asked(), notices.length]).toEqual([[], 2]);
  answer([0, 0, 0, 1]);
  expect([model.GetCanBattleGridId(), model.GetRedNums()]).toEqual([1, 1]);
});

it("exchanges two heroes at once, and takes it back when the server refuses", () => {
  const draw = vi.fn();
  answer([1, 0, 2, 0]);
  EventSystem.AddEvent(GameEvent.Event_SuspensionTower_UpdateAllGrid, null, draw);
  model.ExchangeGridHero(0, 3);
  expect([cells(), asked()]).toEqual([[0, 0, 2, 1], [[0, 0, 2, 1]]]);
  answer([], 0);
  expect([cells(), draw.mock.calls.length, notices.length]).toEqual([[1, 0, 2, 0], 2, 1]);
});

it.each([
  ["more cells than there are", [1, 0, 2, 3, 5]],
  ["fewer", [1]],
])("takes a line-up with %s, and asks what it is worth", (_name, fighters) => {
  answer([2, 0, 3, 1]);
  send.mockClear();
  answer(fighters);
  expect(cells()).toEqual([0, 1, 2, 3].map((index) => fighters[index] ?? 0));
  expect(send.mock.calls).toEqual([[MsgId.floatTowerFighterFv, { fighters: cells() }]]);
});
