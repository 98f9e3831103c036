import { expect, it, vi } from "vitest";
import { buildTree, Events, stage, UiObject } from "../../../engine";
import { tap } from "../../../engine/display/stage";
import { startUi } from "../../../ui/fixture";
import { GameUI } from "../hud/GameUI";
import { BubbleTip } from "./BubbleTip";
import layout from "./BubbleTip.prefab";

it.each([
  ["that lasts as long as the finger leaves the next tap to what lies below", true, 1],
  ["that waits for a tap takes it", false, 0],
])("a bubble %s", (_, removeByMouseOut, taps) => {
  startUi();
  const slot = new UiObject();
  slot.setSize(100, 100);
  stage.addChild(slot.node);
  const used = vi.fn();
  slot.on(Events.Click, null, used);
  vi.spyOn(GameUI, "Open").mockImplementation(() => void stage.addChild(buildTree(layout.root)));
  BubbleTip.Show("", slot, removeByMouseOut);
  tap({ x: 50, y: 50 });
  expect(used).toHaveBeenCalledTimes(taps);
});
