import { expect, test } from "vitest";
import { SkeletonData } from "./data";
import type { SkeletonFile } from "./format";
import { AnimationPlayer } from "./player";
import { Pose } from "./pose";

const file: SkeletonFile = {
  bones: [
    { name: "arm", x: 100, rotation: 90 },
    { name: "hand", parent: "arm", x: 50 },
  ],
  animations: {
    move: { bones: { hand: { translate: [{}, { time: 1, x: 100 }] } } },
    steps: { bones: { hand: { translate: [{ curve: "stepped" }, { time: 1, x: 100 }] } } },
    late: {
      bones: {
        hand: {
          translate: [
            { curve: 1 / 3, c2: 0, c3: 2 / 3, c4: 0 },
            { time: 1, x: 100 },
          ],
        },
      },
    },
    // From 170 to -170 degrees it is only 20 degrees the short way.
    turn: { bones: { arm: { rotate: [{ angle: 170 }, { time: 1, angle: -170 }] } } },
    still: {},
  },
  atlas: { pages: [], regions: {} },
};

function start() {
  const data = new SkeletonData("test", file, []);
  const pose = new Pose(data);
  return { data, pose, player: new AnimationPlayer(pose) };
}

test.each([
  ["move", 500, { worldX: 100, worldY: 100, worldRotation: 90 }],
  ["move", 2000, { worldX: 100, worldY: 150, worldRotation: 90 }],
  ["steps", 999, { worldX: 100, worldY: 50, worldRotation: 90 }],
  ["late", 500, { worldX: 100, worldY: 50 + 12.5, worldRotation: 90 }],
  ["turn", 500, { worldX: 100, worldY: -50, worldRotation: -90 }],
])("animation %s puts the hand in its place after %i ms", (name, ms, place) => {
  const { data, pose, player } = start();
  player.play(data.animation(name), false);
  player.advance(ms);
  const hand = pose.bones[1];
  expect(hand.worldX).toBeCloseTo(place.worldX, 1);
  expect(hand.worldY).toBeCloseTo(place.worldY, 1);
  expect(hand.worldRotation).toBeCloseTo(place.worldRotation, 1);
});

test("a part of an animation loops within its ends and tells of each pass", () => {
  const { data, player } = start();
  player.play(data.animation("move"), true, 200, 500);
  expect([player.advance(290), player.time]).toEqual([null, 490]);
  expect([player.advance(20), player.time]).toEqual(["passed", 210]);
  player.time = 900;
  expect(player.time).toBe(500);
});

test("a queued animation follows at the end of the pass, or so long after the start", () => {
  const { data, player } = start();
  player.play(data.animation("move"), true);
  player.add(data.animation("steps"), false);
  player.add(data.animation("turn"), true, 300);
  player.advance(900);
  expect(player.current?.name).toBe("move");
  player.advance(200);
  expect([player.current?.name, player.time]).toEqual(["steps", 100]);
  player.advance(210);
  expect([player.current?.name, Math.round(player.time)]).toEqual(["turn", 10]);
});

test("a mix goes over from the pose that was shown", () => {
  const { data, pose, player } = start();
  player.setMix(data.animation("move"), data.animation("still"), 200);
  player.play(data.animation("move"), false);
  player.advance(1000);
  player.play(data.animation("still"), true);
  const places = [0, 50, 100, 50].map((ms) => {
    player.advance(ms);
    return Math.round(pose.bones[1].worldY);
  });
  expect(places).toEqual([150, 125, 75, 50]);
});
