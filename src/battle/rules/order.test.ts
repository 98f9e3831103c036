import { expect, test } from "vitest";
import { Speed } from "./Speed";

test("the range test runs before monsters that joined later, colliders after them", () => {
  const speed = new Speed();
  const order: string[] = [];
  const ctrl = {
    onFrame: () => {
      order.push("range");
    },
  };
  const monster = {
    onFrame: () => {
      order.push("monster");
    },
  };
  const shot = {
    onFrame: () => {
      order.push("shot");
    },
  };
  speed.frameLoop(1, ctrl, ctrl.onFrame);
  speed.step(16);
  speed.frameLoop(1, monster, monster.onFrame);
  speed.frameLoop(1, shot, shot.onFrame);
  order.length = 0;
  speed.step(16);
  expect(order).toEqual(["range", "monster", "shot"]);
  speed.step(501);
  expect([speed.currTimer, speed.delta]).toEqual([32, 0]);
});
