import { afterAll, expect, it, vi } from "vitest";
import { CfgMgr } from "../../base";
import { Missing, Node2D, Sprite, setFetcher, stage, startHeadless } from "../../engine";
import type { Tables } from "../../shared/tables";
import { frames } from "../fixture";
import { RTMgr } from "./RTMgr";

afterAll(() => setFetcher(null));

it("shows a model in a sprite where a node stands, until its owner is released", async () => {
  startHeadless();
  const row = { url: "resources/model.lh", bgUrl: "resources/back.lh", pos: [5, 10], size: 2 };
  CfgMgr.Ins.SetTables({ rtConfig: { 1: row } } as unknown as Tables);
  setFetcher(async (url) => {
    const name = url.match(/(\w+)\.lh$/)![1];
    return new TextEncoder().encode(JSON.stringify({ root: { type: "node3d", props: { name } }, needs: [] }));
  });
  const owner = {};
  const sprite = stage.addChild(new Sprite());
  const card = stage.addChild(new Node2D().pos(475, 567));
  const loaded = vi.fn();
  RTMgr.Ins.CreateViewRt(owner, 7, sprite, card, loaded);
  RTMgr.Ins.CreateViewRt(owner, 1, sprite, card, loaded);
  await frames(4);
  expect(loaded).toHaveBeenCalledTimes(1);
  const model: Node2D = loaded.mock.calls[0][0];
  expect([model.name, model.x, model.y, model.scaleX]).toEqual(["model", 105, 110, 2]);
  expect(model.parent!.getChildByName("back")!.scaleX).toBe(750);

  RTMgr.Ins.CreateViewRt(owner, 1, sprite);
  await frames(4);
  expect([sprite.numChildren, model.destroyed]).toEqual([1, true]);
  RTMgr.Ins.CreateViewRt(owner, 1, sprite, null, loaded);
  RTMgr.Ins.ReleaseRt(owner);
  await frames(4);
  expect([sprite.numChildren, loaded.mock.calls.length]).toEqual([0, 1]);
});

it.each([
  ["cannot be had", () => Promise.reject(new Missing()), 1],
  ["neither come nor fail", () => new Promise<never>(() => {}), 130],
])("keeps no window waiting for files that %s", async (_, fetch, frameCount) => {
  startHeadless();
  const row = { url: "resources/other.lh", pos: [0, 0], size: 1 };
  CfgMgr.Ins.SetTables({ rtConfig: { 1: row } } as unknown as Tables);
  setFetcher(fetch);
  const loaded = vi.fn();
  RTMgr.Ins.CreateViewRt({}, 1, stage.addChild(new Sprite()), null, loaded);
  await frames(frameCount + 2);
  expect(loaded.mock.calls).toEqual([[null]]);
});
