import { afterAll, beforeEach, expect, it } from "vitest";
import { FrameLoop, Scene3D, setFetcher, stage, startHeadless } from "../../../engine";
import { FightEffectLayer } from "./FightEffectLayer";

const prefab = (name: string) => ({
  root: {
    type: "node3d",
    props: { name },
    scripts: [
      {
        id: "AtlasAnimationRenderer",
        fields: { size: { width: 8, height: 8 }, skin: "resources/sheet.png" },
      },
    ],
  },
  needs: [],
});

let layer: FightEffectLayer;
beforeEach(() => {
  startHeadless();
  setFetcher(async (url) => {
    const name = url.match(/(\w+)\.lh$/)?.[1];
    if (!name) throw new Error("no file");
    return new TextEncoder().encode(JSON.stringify(prefab(name)));
  });
  layer = stage.addChild(new Scene3D()).addChild(new FightEffectLayer(2));
});
afterAll(() => setFetcher(null));

const loaded = () => new Promise((resolve) => setTimeout(resolve, 20));
const spark = "resources/prefab/effect/spark.lh";

it("plays what it is asked for as soon as it is loaded, up to its cap, and uses it again", async () => {
  layer.add(spark, 2, 30, 40, 5);
  expect(layer.numChildren).toBe(0);
  await loaded();
  const first = layer.getChildAt(0)!;
  expect([first.name, first.x, first.y, first.scaleX]).toEqual(["spark", 30, 40, 2]);
  for (let i = 0; i < 4; i++) layer.add(spark, 1, i, 0);
  expect(layer.numChildren).toBe(3);
  layer.add(spark, 1, 0, 0, 0, 2);
  expect(layer.numChildren).toBe(4);
  FrameLoop.step(150);
  expect(layer.numChildren).toBe(0);
  layer.add(spark, 1, 1, 1);
  expect(layer.getChildAt(0)!.destroyed).toBe(false);
});

it("has one entrance at a place, and nothing between fights", async () => {
  layer.add(spark, 1, 10.2, 20.7, 0, 1);
  await loaded();
  layer.add(spark, 1, 10.9, 20.1, 0, 1);
  expect(layer.numChildren).toBe(1);
  layer.add(spark, 1, 11, 20, 0, 1);
  expect(layer.numChildren).toBe(2);
  layer.active = false;
  expect(layer.numChildren).toBe(0);
  layer.add(spark, 1, 0, 0);
  layer.active = true;
  expect(layer.numChildren).toBe(0);
  layer.add(spark, 1, 10, 20, 0, 1);
  expect(layer.numChildren).toBe(1);
});
