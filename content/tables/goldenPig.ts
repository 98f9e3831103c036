import { effectNumbers } from "../../src/shared/effectNumbers";
import type { TablePart } from "../../src/shared/tables";
import { effect } from "./effects";

export default {
  effectConfig: { [effectNumbers.goldenPig]: effect("goldenPig/bank") },
  goldPigConfig: {
    1: { gear: [300, 360], chargeId: 311, isEnd: 0 },
    2: { gear: [800, 960], chargeId: 312, isEnd: 0 },
    3: { gear: [1900, 2160], chargeId: 313, isEnd: 0 },
    4: { gear: [4000, 4540], chargeId: 314, isEnd: 1 },
  },
} satisfies TablePart;
