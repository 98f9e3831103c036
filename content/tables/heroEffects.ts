import { effectNumbers } from "../../src/shared/effectNumbers";
import type { TablePart } from "../../src/shared/tables";
import type { EffectRow } from "../../src/shared/tables/effects";

const effect = (file: string): EffectRow => ({
  route: `resources/animation/hero/${file}.lh`,
  pos: [0, 0],
  skinIndex: "default",
});

export default {
  effectConfig: {
    [effectNumbers.heroCanRise]: effect("can_rise"),
    [effectNumbers.heroCanJoin]: effect("can_join"),
    [effectNumbers.heroRises]: effect("rises"),
  },
} satisfies TablePart;
