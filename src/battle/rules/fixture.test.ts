import { expect, test } from "vitest";
import { FightState } from "../../shared/battle";
import { run, smallBattle } from "./fixture";

test("a battle lives without a page", () => {
  const battle = smallBattle({
    board: [
      [101, 101, 201],
      [301, 401, 101],
    ],
  });
  expect(battle.grid).toMatchObject({ column: 3, row: 2, width: 300, offsetY: 0 });
  expect(battle.info.Pos).toMatchObject({ 1: 1, 2: 2, 3: 3, 4: 4, size: 5 });
  run(battle, 1000);
  expect(battle.data).toMatchObject({ day: 1, state: FightState.Free });
});
