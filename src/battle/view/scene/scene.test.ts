import { beforeEach, expect, it, vi } from "vitest";
import { CfgMgr } from "../../../base";
import {
  loader,
  Node3D,
  Prefab,
  QuadMeshRenderer,
  RenderTexture,
  startHeadless,
  Texture,
  UiPackage,
} from "../../../engine";
import { SoundMgr } from "../../../ui";
import { Grid } from "../../rules/Grid";
import { boardView, fightView } from "./camera";
import { GridLayer } from "./GridLayer";
import { MapLayer, mapAddress, Wear } from "./MapLayer";
import maps from "./maps.prefab";

/** Names of the wall's parts that were drawn last. */
let drawn: string[];

beforeEach(() => {
  startHeadless();
  drawn = [];
  CfgMgr.Ins.SetTables({ mapConfig: { 1: { name: "garden", bgm: 0, map: 1 } }, soundsConfig: {} } as never);
  vi.spyOn(UiPackage, "findImage").mockReturnValue({ texture: Texture.white } as never);
  loader.cacheRes(mapAddress(1), new Prefab(mapAddress(1), { root: maps[0].root, needs: [] }));
  vi.spyOn(RenderTexture.prototype, "draw").mockImplementation((node) => {
    if (node.name !== "#Wall") return;
    drawn = [];
    for (const part of [node, node.getChildByName("#Stand")!])
      for (let i = 0; i < part.numChildren; i++) {
        const { name, visible } = part.getChildAt(i)!;
        if (visible && part.visible && name) drawn.push(name);
      }
  });
});

function makeMap() {
  const node = new Node3D();
  node.addComponent(QuadMeshRenderer);
  const wall = node.addChild(new Node3D());
  wall.addComponent(QuadMeshRenderer);
  const layer = node.addComponent(MapLayer);
  layer.wall = wall;
  layer.onAfterDeserialize();
  return { layer, wall, ground: node.getComponent(QuadMeshRenderer)! };
}

it("covers what is asked for, never less than the picture, and stands the wall where the rules know it", async () => {
  const { layer, wall, ground } = makeMap();
  const colours = vi.fn();
  layer.setGridColor = colours;
  layer.setSize(1500, 2000);
  layer.load(1);
  await vi.waitFor(() => expect(ground.size).toEqual({ width: 1500, height: 2400 }));
  expect(colours).toHaveBeenCalledWith(expect.stringMatching(/^(#[0-9a-f]{6}){3}$/));
  expect([wall.x, wall.y]).toEqual([0, 1200 - 1716 - 95]);
});

it("lets the wall crack in steps, fall, and stand again", () => {
  const { layer } = makeMap();
  layer.load(1);
  const looks = [Wear.Cracked, Wear.Crumbling, Wear.Fallen, Wear.Whole].map((wear) => {
    layer.wear = wear;
    return drawn.filter((name) => name !== "#Collider");
  });
  expect(looks).toEqual([["#Stand", "#Crack1"], ["#Stand", "#Crack2"], ["#Fall"], ["#Stand"]]);
});

it("lets a wall that lies in ruins fall no second time: the player has given up the revive", () => {
  const { layer } = makeMap();
  layer.load(1);
  const sounds = vi.spyOn(SoundMgr, "PlaySound");
  layer.fall("");
  layer.fall("");
  expect(sounds).toHaveBeenCalledTimes(1);
  layer.wear = Wear.Whole;
  layer.fall("");
  expect(sounds).toHaveBeenCalledTimes(2);
});

it("draws a cell for each of the board's, and in fights a mask before them, lighter where somebody fights", () => {
  const node = new Node3D();
  const layer = node.addComponent(GridLayer);
  layer.mask = new Node3D();
  layer.mask.z = -2;
  layer.maskFightingZ = 5;
  layer.onAfterDeserialize();
  const grid = new Grid(100, 6);
  layer.follow(grid);
  grid.setSize(7, 6);
  expect(node.graphics.callCount).toBe(42);
  layer.setMaskZ(true);
  expect(layer.mask.z).toBe(5);
  const dark = layer.mask.graphics.callCount;
  layer.setMaskZ(true, [
    { column: 0, row: 5 },
    { column: 3, row: 0 },
  ]);
  expect(dark - layer.mask.graphics.callCount).toBe(2);
  layer.setMaskZ(false);
  expect(layer.mask.z).toBe(-2);
  grid.setSize(7, 7);
  expect([node.graphics.callCount, grid.bottomY, grid.offsetY]).toEqual([49, -300, 50]);
});

it.each([
  [1334, 1.48],
  [1623, 1.144],
  [1750, 1.12],
])("keeps board and wall at their height over the lower edge of a screen %i high", (height, scale) => {
  const fromBelow = (y: number, view: { scale: number; y: number }) => height / 2 + (y - view.y) / view.scale;
  const fight = fightView(height, 1.48, 150);
  expect(fight.scale).toBeCloseTo(scale, 3);
  expect(fromBelow(0, boardView(height))).toBe(667);
  // Under the bars of wall and experience, with the entrance in sight.
  expect(fromBelow(150 - 1.48 * 318, fight)).toBeCloseTo(667 - 318);
  expect(fromBelow(150 + 1.48 * 667, fight)).toBeLessThanOrEqual(height + 0.001);
});
