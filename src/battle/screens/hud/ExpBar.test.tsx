import { beforeAll, expect, it, vi } from "vitest";
import { buildTree, FrameLoop, stage } from "../../../engine";
import { openPackage } from "../../../engine/kit/fixture";
import { soundNumbers } from "../../../shared/soundNumbers";
import { SoundMgr } from "../../../ui";
import { startUi } from "../../../ui/fixture";
import { smallBattle } from "../../rules/fixture";
import { ExpBar } from "./ExpBar";
import { Hud } from "./Hud";

beforeAll(async () => {
  startUi();
  await openPackage("Battle", {});
});

it("is heard once for each level that a kill brings, not when a battle goes on", () => {
  const battle = smallBattle({ data: { level: 3 } });
  const play = vi.spyOn(SoundMgr, "PlaySound").mockReturnValue(null);
  const root = (<Hud />) as unknown as Parameters<typeof buildTree>[0];
  const bar = new ExpBar(stage.addChild(buildTree({ ...root, scripts: [] })), battle);
  // The bar hears of the kill before the battle counts it.
  bar.run();
  battle.data.level = 4;
  FrameLoop.advance(500);
  expect(play.mock.calls).toEqual([[soundNumbers.battleLevel]]);
  bar.destroy();
});
