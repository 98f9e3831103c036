import { effectNumbers } from "../../src/shared/effectNumbers";
import type { Tables } from "../../src/shared/tables";
import type { EffectRow } from "../../src/shared/tables/effects";

const effect = (file: string): EffectRow => ({
  route: `resources/animation/${file}.lh`,
  pos: [0, 0],
  skinIndex: "default",
});

export default {
  effectConfig: {
    [effectNumbers.itemFlash]: effect("item/flash"),
    [effectNumbers.itemCircle]: effect("item/circle"),
    [effectNumbers.slotCalls]: effect("item/loop"),
    [effectNumbers.awardBurst]: effect("award/burst"),
    [effectNumbers.awardRibbon]: effect("award/ribbon"),
  },
} satisfies Partial<Tables>;
