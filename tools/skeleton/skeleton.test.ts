import { expect, test } from "vitest";
import { SkeletonData } from "../../src/engine/spine/data";
import type { SkeletonFile } from "../../src/engine/spine/format";
import { AnimationPlayer } from "../../src/engine/spine/player";
import { Pose } from "../../src/engine/spine/pose";
import { drawBitmap } from "../build/bitmap";
import { packSkeleton, Rig, stillOf } from "./index";

/** A red block of 20 x 10 in a larger empty picture. */
const art = { width: 60, height: 40, svg: '<rect x="30" y="0" width="20" height="10" fill="red"/>' };

async function load(rig: Rig): Promise<{ file: SkeletonFile; data: SkeletonData }> {
  const files = await packSkeleton("a/b.skel", rig.build("go,-1,0,0", ""));
  expect(Object.keys(files)).toEqual(["a/b.skel", "a/b.webp", "a/b.lh"]);
  const file = JSON.parse(files["a/b.skel"] as string) as SkeletonFile;
  return { file, data: new SkeletonData("a/b.skel", file, [null]) };
}

const corners = (data: SkeletonData, animation: string, time: number) => {
  const pose = new Pose(data);
  const player = new AnimationPlayer(pose);
  player.play(data.animation(animation), true);
  player.advance(time);
  const drawn: number[][] = [];
  pose.draw((_, vertices) => drawn.push([...vertices].map((value) => Math.round(value) + 0)));
  return drawn;
};

test("a picture is stored without its empty border and shows where it was drawn", async () => {
  const rig = new Rig();
  const bone = rig.bone("bone", rig.root, { x: 100, y: 50 });
  rig.part("block", bone, art);
  rig.animation("go", 1, (motion) =>
    motion.turn(bone, [
      [0, 0],
      [1, 360],
    ]),
  );
  const { file, data } = await load(rig);
  expect(file.atlas.regions.block).toMatchObject({ width: 22, height: 11 });
  // y upwards: the block's upper left corner is at 100, 30 of the screen, and one empty pixel stays at its sides.
  expect(corners(data, "go", 0)[0].slice(0, 2)).toEqual([99, -30]);
  // Clockwise on the screen: after a quarter it lies to the right and below.
  expect(corners(data, "go", 250)[0].slice(0, 2)).toEqual([120, -49]);
  expect(corners(data, "go", 750)[0].slice(0, 2)).toEqual([80, -51]);
});

test("a ribbon follows its bones, and a wave comes back to where it began", async () => {
  const rig = new Rig();
  const first = rig.bone("first");
  const second = rig.bone("second", first, { x: 30 });
  rig.ribbon("cloth", [first, second], { width: 60, height: 10, svg: "" }, { x: 30 });
  rig.animation("go", 2, (motion) => motion.float(second, 0, 20, 3, 0.4));
  const { data } = await load(rig);
  const start = corners(data, "go", 0)[0];
  expect(start.slice(0, 4)).toEqual([0, 5, 0, -5]);
  expect(corners(data, "go", 1999.9)[0]).toEqual(start);
  // Lifted most at its free end; three periods in two seconds.
  const lift = (time: number) => corners(data, "go", time)[0].at(-1)! + 5;
  expect([0, 100, 200, 300].map(lift)).toEqual(
    [0, 100, 200, 300].map((time) => Math.round(-20 * Math.sin(2 * Math.PI * ((3 * time) / 2000 + 0.4)))),
  );
});

test("an animation lasts as long as it was told to, also when nothing moves at its end", async () => {
  const rig = new Rig();
  const bone = rig.bone("bone");
  rig.part("block", bone, art);
  rig.animation("go", 3, (motion) => {
    motion.move(bone, [
      [0, 0, 0],
      [1, 50, 0],
    ]);
  });
  const { data } = await load(rig);
  expect(data.animation("go").duration).toBe(3000);
});

test("a part of a skin shows only with it", async () => {
  const rig = new Rig();
  rig.part("body", rig.root, art);
  rig.part("crown", rig.root, art, { skin: "king" });
  rig.animation("go", 1, () => {});
  const { data } = await load(rig);
  const pose = new Pose(data);
  const drawn = ["default", "king"].map((skin) => {
    pose.skin = data.skins.indexOf(skin);
    let parts = 0;
    pose.draw(() => parts++);
    return parts;
  });
  expect(drawn).toEqual([1, 2]);
});

test("a still shows the first moment of the animation, about its middle", async () => {
  const paint = (fill: string) => ({
    width: 20,
    height: 10,
    svg: `<rect width="20" height="10" fill="${fill}"/>`,
  });
  const rig = new Rig();
  const first = rig.bone("first", rig.root, { x: -40 });
  const second = rig.bone("second", first, { x: 20 });
  rig.ribbon("cloth", [first, second], paint("#0000ff"), { x: 10 });
  const block = rig.bone("block", rig.root, { rotation: 90 });
  rig.part("block", block, paint("#ff0000"), { alpha: 0.5 });
  rig.animation("go", 1, (motion) => {
    motion.move(block, [
      [0, 30, 0],
      [1, 0, 0],
    ]);
  });
  const { pixels } = await drawBitmap(stillOf(rig.build(), 100, 40));
  const colorAt = (x: number, y: number) => [...pixels.subarray((y * 100 + x) * 4, (y * 100 + x) * 4 + 4)];
  expect(colorAt(15, 20)).toEqual([0, 0, 255, 255]);
  // Upright: it reaches up, not to the side.
  expect([colorAt(80, 12), colorAt(87, 20), colorAt(50, 20)]).toEqual([
    [255, 0, 0, 128],
    [0, 0, 0, 0],
    [0, 0, 0, 0],
  ]);
});
