import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CFG, CfgMgr } from "../../base";
import type { Tables } from "../../shared/tables";
import type { PitRow } from "../../shared/tables/idle";
import { startItems } from "../common/fixture";
import { HeroState } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";
import { ChapterModel } from "../home/ChapterModel";
import { type MingSelectHeroItemData, MiningModel } from "./MiningModel";

const model = MiningModel.Ins;
/** Rates by hero. The last one is not summoned. */
const rates = { 1: 200, 2: 500, 3: 200, 4: 100, 9: 900 };
const pit: PitRow = { unlockCond: [], unlockConsume: [], heroPos: [0, 0] };

beforeAll(() => {
  startItems();
  const row = { defaultLevel: 1, defaultImg: 2, actConsume: { type: 8, id: 0, count: 1 } };
  const heroConfig = Object.fromEntries(Object.keys(rates).map((id) => [id, { ...row, id: Number(id) }]));
  const heroMiningUpConfig = Object.fromEntries(
    Object.entries(rates).map(([id, rate]) => [id, { miningSpeedUp: [rate], halmetPos: [] }]),
  );
  const tables = {
    heroConfig,
    heroMiningUpConfig,
    miningPitConfig: { 1: pit, 2: pit, 3: pit },
    chaptMiningUpConfig: { 4: { goldMiningSpeedUp: 500 } },
    miningGlobalConfig: { maxMiningTime: 12, fastAwardAdBtn: [{ id: 1 }, { id: 2 }] },
  };
  CfgMgr.Ins.SetTables({ ...CFG, ...tables } as unknown as Tables);
  vi.spyOn(ChapterModel.Ins, "GetCalChapt").mockReturnValue(4);
});
beforeEach(() => {
  HeroModel.Ins.Clear();
  HeroModel.Ins.InitData();
  for (const hero of HeroModel.Ins.allHeroMap.Values())
    hero.state = hero.heroCon.id === 9 ? HeroState.Lock_3 : HeroState.Lock_4;
  model.OnPlayerInit();
});

const dig = (...pos: number[]) => model.SMiningInfo({ time: 0, adTimes: 0, quickTimes: 0, pos });
const pits = () => model.posDatas.map(({ isActive, heroId }) => (isActive ? heroId : 0));

it("takes the pits as the server tells them, and leaves out what it has no pit for", () => {
  dig(1, -1, 0, 7);
  expect(pits()).toEqual([1, -1, 0]);
  dig(1, 2);
  expect(pits()).toEqual([1, 2, 0]);
  expect(model.GetAllWr()).toBe(500 + 200 + 500);
});

it.each([
  ["none while a pit is empty", [4, -1], -1],
  ["the first with somebody slower than who is free", [1, 4], 0],
  ["none when the best dig already", [2, 1, 3], -1],
])("calls for somebody better: %s", (_where, pos, place) => {
  dig(...pos);
  expect(model.GetWrTipPos()).toBe(place);
});

it("offers who is free, the best first, and equals in their order", () => {
  const list: MingSelectHeroItemData[] = [];
  const offered = (old: number) => {
    model.SetShowHeroListSort(list, old);
    return list.map(({ heroId, oldWr }) => [heroId, oldWr]);
  };
  dig(4);
  expect(offered(4)).toEqual([
    [2, 100],
    [1, 100],
    [3, 100],
  ]);
  dig(1, 2, 3);
  expect([offered(-1), model.CanShowBatttleWin()]).toEqual([[[4, 0]], true]);
});
