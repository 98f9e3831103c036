/*
 * Lets the hint's wait run out on a small battle twice, first with a guide set and then without,
 * and notes whether the mocked piece was beckoned.
 */
import { expect, it, vi } from "vitest";
import { startHeadless } from "../../../engine";
import { GameCtrl } from "../../GameCtrl";
import { run, smallBattle } from "../../rules/fixture";
import { DragHero } from "./DragHero";
import type { HeroView } from "./HeroView";
import { HintOff, hintDefaults, MoveHint } from "./MoveHint";

it("beckons to whoever hesitates, but not while a lesson leads its own swap", () => {
  startHeadless();
  // Exchanging the middle pieces of both rows lines up three 101, so there is a swap to beckon
  // for.
  const board = [
    [101, 201, 101],
    [301, 101, 401],
  ];
  const tables = { heroGlobalConfig: { hintRange: [0, -1, 0, 1] } };
  const battle = smallBattle({ board, tables });
  GameCtrl.battle = battle;
  const motion = { beckon: vi.fn(), home: vi.fn() };
  const view = { motion, move: vi.fn() } as unknown as HeroView;
  for (const hero of battle.board.List) hero.view = view;
  const hint = new MoveHint(hintDefaults, () => {});
  // The guided case must come first: the mock's calls are counted over both passes.
  const beckoned = [() => true, null].map((guide) => {
    DragHero.CheckGuide = guide;
    hint.set(HintOff.Blocked, false);
    run(battle, 5000);
    return motion.beckon.mock.calls.length > 0;
  });
  expect(beckoned).toEqual([false, true]);
  hint.destroy();
});
