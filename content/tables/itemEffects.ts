import type { Tables } from "../../src/shared/tables";
import type { EffectRow } from "../../src/shared/tables/effects";

const effect = (file: string): EffectRow => ({
  route: `resources/animation/${file}.lh`,
  pos: [0, 0],
  skinIndex: "default",
});

export default {
  effectConfig: {
    /** On the icons of items: something new, and a slot that wants attention. */
    40: effect("item/flash"),
    41: effect("item/circle"),
    61: effect("item/loop"),
    /** Behind the awards that the player has just got, and behind their title. */
    201: effect("award/burst"),
    202: effect("award/ribbon"),
  },
} satisfies Partial<Tables>;
