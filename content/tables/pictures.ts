import type { TablePart } from "../../src/shared/tables";
import type { RtRow } from "../../src/shared/tables/effects";

/** From the corner of the celebrated hero's card, upwards. */
const middle: RtRow["pos"] = [113, -174];
const feet: RtRow["pos"] = [113, -260];

const effect = (name: string, pos: RtRow["pos"]): RtRow => ({
  url: `resources/prefab/effect/${name}.lh`,
  pos,
  size: 1,
});

export default {
  rtConfig: {
    /** The summon window: a hero appears, and stands there. */
    1: effect("summon", middle),
    2: effect("summon_idle", middle),
    /** A hero has risen a level. */
    3: effect("level_up", feet),
  },
} satisfies TablePart;
