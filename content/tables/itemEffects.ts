import { effectNumbers } from "../../src/shared/effectNumbers";
import type { TablePart } from "../../src/shared/tables";
import { effect } from "./effects";

/** The lights of awards, which the game loads ahead. */
export default {
  effectConfig: {
    [effectNumbers.itemFlash]: effect("item/flash"),
    [effectNumbers.itemCircle]: effect("item/circle"),
    [effectNumbers.slotCalls]: effect("item/loop"),
    [effectNumbers.awardBurst]: effect("award/burst"),
    [effectNumbers.awardRibbon]: effect("award/ribbon"),
  },
} satisfies TablePart;
