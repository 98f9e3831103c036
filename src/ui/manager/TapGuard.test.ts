import { expect, it } from "vitest";
import { hitNode, Node2D, stage } from "../../engine";
import { guardTaps } from "./TapGuard";

it("keeps a second quick tap from a window that opened since the last frame", () => {
  const layers = stage.addChild(new Node2D());
  guardTaps(layers);
  const open = () => layers.addChild(new Node2D()).addChild(new Node2D().size(100, 100));
  open();
  stage.pointers.down(1, 50, 50);
  stage.pointers.up(1, 50, 50, false);
  open();
  expect(hitNode(stage, 50, 50)?.name).toBe("TapGuard");
});
