import { expect, test } from "vitest";
import { smallBattle } from "../fixture";

test("texts are filled with names and the numbers of this moment", () => {
  const battle = smallBattle({
    board: [
      [201, 701, 201],
      [701, 201, 701],
    ],
    skills: {
      2000011: {
        op: 2,
        desc: "{p1} {h2} {h9} {3:P0} {3:P1} {0@50001} {x}",
        icon: 211,
        color: 3,
        param: [1, 1, 5, 2550],
      },
      2000012: { op: 2, desc: "{p2}", icon: -300 },
      2000021: { op: 2, desc: "more" },
      50001: { op: 1, param: [7] },
    },
    tables: {
      heroConfig: {
        2: { name: "Two", petname: "two", job: 1 },
        7: { name: "Seven", petname: "seven", job: 3 },
      } as never,
      heroGlobalConfig: { color: [0, 1, 2, 33] },
    },
  });
  const { display, actions } = battle;
  expect(display.Get(59999)).toBeNull();
  const shown = display.Get(2000011)!;
  expect(shown.Desc).toBe("two Seven Two 26% 25.5% 7 {x}");
  expect([shown.HeroID, shown.ColorID, shown.Icon]).toEqual([2, 33, "atlas/skill/211.png"]);
  // Whoever only reads of a skill does not bring it into the battle.
  expect(actions.List[2000011]).toBeUndefined();
  actions.Get(2000011).updateParam(3, 2, 0);
  expect(shown.Desc).toContain("51%");
  expect(display.Get(2000012)!.Icon).toBe("atlas/skill/307.png");
  actions.ExtraMap.display[2000011] = 2000021;
  expect([display.Get(2000011, true)!.Desc, display.Icon]).toEqual(["more", "atlas/skill/307.png"]);
});
