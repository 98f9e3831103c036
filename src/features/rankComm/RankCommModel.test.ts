import { beforeEach, expect, it } from "vitest";
import ranking from "../../../content/tables/rankComm";
import { CfgMgr } from "../../base";
import { fuben } from "../../net/schema/schema.js";
import type { Tables } from "../../shared/tables";
import { RankCommType } from "../../shared/tables/rankComm";
import { RankCommModel } from "./RankCommModel";

const model = RankCommModel.Ins;
const type = RankCommType.ImpendingTower;

beforeEach(() => {
  CfgMgr.Ins.SetTables(ranking as unknown as Tables);
  model.Clear();
});

const tell = (myPos: number, ...floors: number[]) =>
  model.SRankActInfo(
    new fuben.SFloatTowerRank({
      type,
      myPos,
      list: floors.map((param1, index) => ({
        actorId: param1 && index + 1,
        param1,
        param2: 12_000,
        name: `player ${index}`,
        head: 0,
        frame: 0,
        cmder: 0,
      })),
    }),
  );

it("keeps a free place wherever nobody stands", () => {
  tell(0, 7, 0, 3);
  const rows = model.GetViewShowRankList(type, 5);
  expect(rows.map(({ data }) => data?.name ?? null)).toEqual(["player 0", null, "player 2", null, null]);
  expect(rows.map((row) => row.GetPrgText()).slice(0, 2)).toEqual(["第7层 · 战力12.0K", "第0层 · 战力0"]);
});

it("shows damage that one field of the message cannot hold", () => {
  const relic = RankCommType.FallenRelic;
  const best = { actorId: 1, param1: 0, param2: 2, name: "", head: 0, frame: 0, cmder: 0 };
  model.SRankActInfo(new fuben.SFloatTowerRank({ type: relic, myPos: 0, list: [best] }));
  expect(model.GetViewShowRankList(relic, 1)[0].GetPrgText()).toBe("伤害4294M");
});

it.each([
  [-1, false],
  [0, true],
  [49, true],
  [50, false],
])("counts place %i as on the ranking: %s", (place, isOn) => {
  tell(place, 7);
  expect([model.GetRankList(type)!.myIsOnRank, model.GetRankList(type)!.GetMyRankIndex()]).toEqual([
    isOn,
    place,
  ]);
});

it("forgets the places of the last account", () => {
  tell(0, 7);
  model.Clear();
  expect(model.GetRankList(type)).toBeUndefined();
});
