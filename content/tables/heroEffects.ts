import type { TablePart } from "../../src/shared/tables";
import type { EffectRow } from "../../src/shared/tables/effects";

const effect = (file: string): EffectRow => ({
  route: `resources/animation/hero/${file}.lh`,
  pos: [0, 0],
  skinIndex: "default",
});

export default {
  effectConfig: {
    /** On a hero's card: the hero can rise, and there are enough fragments to summon it. */
    7: effect("can_rise"),
    10: effect("can_join"),
    /** On the hero's own screen, when a level has been won. */
    68: effect("rises"),
  },
} satisfies TablePart;
