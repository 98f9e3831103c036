import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CFG } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import { fuben } from "../../net/schema/schema.js";
import { enterWithHeroes, entry, startHeroes } from "../hero/fixture";
import { GSdk } from "../platform/GSdk";
import { FallenRelicFightingModel } from "./FallenRelicFightingModel";
import { FallenRelicModel } from "./FallenRelicModel";

const relic = FallenRelicModel.Ins;
const team = FallenRelicFightingModel.Ins;
const send = vi.spyOn(MainSocket.Ins, "sendMsg").mockReturnValue();

beforeAll(() => {
  startHeroes();
  const chests = { 1: { point: 100, awards: [] }, 2: { point: 200, awards: [] } };
  Object.assign(CFG, {
    lostRelicChestAwardsconfig: { 1: chests, 2: chests },
    lostRelicGlobalConfig: { playCount: 3, playConsume: [{}, {}, { id: 7 }] },
    commonRankingShowConfig: {},
  });
});
beforeEach(() => {
  enterWithHeroes([entry(1, { level: 5 }), entry(2), entry(3, { level: 2 }), entry(4, { status: 2 })]);
  for (const model of [relic, team]) {
    model.Clear();
    model.OnPlayerInit();
  }
  send.mockClear();
});

const tell = (info: Partial<fuben.SLostRelicInfo>) =>
  relic.S_SLostRelicInfo(new fuben.SLostRelicInfo({ id: 1, factor: 10000, ...info }));
const thresholds = () => relic.GetRewardsDatas().map(({ damage }) => damage);

it("asks for as much damage as the round's factor says", () => {
  tell({ factor: 15000, totalDmg: 120 });
  expect([thresholds(), relic.GetDamageRewardRedNums()]).toEqual([[150, 300], 0]);
  tell({ factor: 20000, totalDmg: 160 });
  expect([thresholds(), relic.GetDamageRewardRedNums()]).toEqual([[150, 300], 1]);
  tell({ id: 2, factor: 20000, totalDmg: 900, boxIdx: 2 });
  expect([thresholds(), relic.GetDamageRewardRedNums()]).toEqual([[200, 400], 0]);
});

it("goes on with what the ad was for", () => {
  tell({ times: 2 });
  const ad = vi.spyOn(GSdk, "GSDKAd").mockReturnValue();
  relic.S_LostRelicAdPrepare();
  expect(ad).toHaveBeenCalledWith(7);
  relic.S_LostRelicAd({ flag: 1, adTimes: 1 });
  relic.S_LostRelicAd({ flag: 2, adTimes: 2 });
  expect(send.mock.calls).toEqual([
    [MsgId.lostRelicBattleInit, { id: 1 }, undefined],
    [MsgId.lostRelicSweep, {}, undefined],
  ]);
});

/** The teams that were asked for. */
const asked = () =>
  send.mock.calls
    .filter(([id]) => id === MsgId.lostRelicSetFighter)
    .map(([, message]) => (message as { heros: number[] }).heros);

it.each<[what: string, heroes: number[], hero: number, place: number, sent: number[] | null]>([
  ["a hero takes the first free place", [5, 0, 9, 0], 3, 0, [5, 3, 9, 0]],
  ["a place is emptied", [5, 0, 9, 0], 0, 2, [5, 0, 0, 0]],
  ["an empty place stays", [5, 0, 9, 0], 0, 1, null],
  ["nobody fits into a full team", [5, 1, 9, 2], 3, 0, null],
])("%s", (_, heros, hero, place, sent) => {
  tell({ heros });
  team.ReqFight(hero, place);
  expect(asked()).toEqual(sent ? [sent] : []);
});

it("quick changes of the team build on one another, and a refused one is taken back", () => {
  const done = vi.spyOn(MainSocket.Ins, "whenDone").mockReturnValue();
  const shown = () => relic.GetInFormationHeros().map(({ battleHero }) => battleHero);
  tell({ heros: [5, 0, 0, 0] });
  team.ReqFight(3, 0);
  team.ReqFight(1, 0);
  relic.S_SLostRelicFighter(new fuben.SLostRelicFighter({ heros: [5, 3, 0, 0] }));
  done.mock.calls[0][0]();
  expect([asked().at(-1), shown()]).toEqual([
    [5, 3, 1, 0],
    [5, 3, 1, 0],
  ]);
  done.mock.calls[1][0]();
  expect(shown()).toEqual([5, 3, 0, 0]);
  done.mockRestore();
});

it("shows the team first, then the best", () => {
  const order = () => team.InitHeroList().map(({ battleHero }) => battleHero);
  expect(order()).toEqual([3, 2, 1]);
  tell({ heros: [1, 0, 0, 0] });
  expect(order()).toEqual([1, 3, 2]);
});
