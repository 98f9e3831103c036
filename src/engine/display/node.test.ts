import { beforeEach, expect, test } from "vitest";
import { Events } from "../core/events";
import { Node2D } from "./node";
import { Sprite } from "./sprite";
import { stage, startHeadless, tap } from "./stage";

beforeEach(() => {
  stage.removeChildren();
  startHeadless(750, 1334);
});

test("a tap reaches the node under it and bubbles", () => {
  const box = stage.addChild(new Sprite());
  box.pos(100, 100).size(50, 50);
  const seen: string[] = [];
  box.on(Events.Click, null, () => seen.push("box"));
  stage.on(Events.Click, null, () => seen.push("stage"));
  tap({ x: 120, y: 120 });
  tap({ x: 20, y: 20 });
  expect(seen).toEqual(["box", "stage", "stage"]);
});
