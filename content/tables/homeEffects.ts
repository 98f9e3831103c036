import type { Tables } from "../../src/shared/tables";
import type { EffectRow } from "../../src/shared/tables/effects";
import chapters from "./chapters";

const effect = (file: string): EffectRow => ({
  route: `resources/animation/${file}.lh`,
  pos: [0, 0],
  skinIndex: "default",
});

export default {
  effectConfig: {
    /** A chapter's chest that can be opened, and its opening. */
    11: effect("home/chest"),
    12: effect("home/open"),
    /** Behind a new player level, and behind what has just opened. */
    42: effect("award/burst"),
    43: effect("award/burst"),
    /** Around what asks to be tapped: a quest that is done, and the introduction of a chapter. */
    85: effect("item/loop"),
    135: effect("item/loop"),
    /** Behind the fight power when it rises. */
    91: effect("home/power"),
    /** The sky over the garden, by day and by night. */
    118: effect("home/day"),
    119: effect("home/night"),
    /** The air over each chapter's island. */
    ...Object.fromEntries(
      Object.entries(chapters.mainlineconfig).map(([id, { chaptImg }]) => [
        1000 + Number(id),
        effect(`home/air${chaptImg}`),
      ]),
    ),
  },
} satisfies Partial<Tables>;
