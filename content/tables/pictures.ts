import type { TablePart } from "../../src/shared/tables";
import type { RtRow } from "../../src/shared/tables/effects";

const effect = (name: string): RtRow => ({ url: `resources/prefab/effect/${name}.lh`, pos: [0, 0], size: 1 });

export default {
  rtConfig: {
    /** The summon window: a hero appears, and stands there. */
    1: effect("summon"),
    2: effect("summon_idle"),
    /** A hero has risen a level. */
    3: effect("level_up"),
  },
} satisfies TablePart;
