import { effectNumbers } from "../../src/shared/effectNumbers";
import type { TablePart } from "../../src/shared/tables";
import { effect } from "./effects";

export default {
  effectConfig: {
    [effectNumbers.forge]: effect("equip/forge"),
    [effectNumbers.forgeGathers]: effect("equip/gather"),
    [effectNumbers.forgeStrikes]: effect("equip/strike"),
    [effectNumbers.forgeStrikesAll]: effect("equip/strike_all"),
  },
} satisfies TablePart;
