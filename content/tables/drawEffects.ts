import { effectNumbers } from "../../src/shared/effectNumbers";
import type { TablePart } from "../../src/shared/tables";
import { effect } from "./effects";

/** Over and under a single hero, the one that breaks in among ten, and over and under a card of ten. */
const lights = (first: number, name: string) => ({
  [first]: effect(`draw/${name}`),
  [first + 1]: effect(`draw/${name}_behind`),
  [first + 2]: effect("draw/highlight"),
  [first + 3]: effect(`draw/${name}_over`),
  [first + 4]: effect(`draw/${name}_under`),
});

export default {
  effectConfig: {
    [effectNumbers.draw]: effect("draw/plain"),
    ...lights(effectNumbers.epicDraw, "epic"),
    ...lights(effectNumbers.legendDraw, "legend"),
    [effectNumbers.guestPool]: effect("draw/guest"),
    [effectNumbers.toyBagOpens]: effect("draw/toy_bag_opens"),
    [effectNumbers.toyBag]: effect("draw/toy_bag"),
    [effectNumbers.fortune]: effect("draw/fortune"),
    [effectNumbers.alchemy]: effect("draw/alchemy"),
  },
} satisfies TablePart;
