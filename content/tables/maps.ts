import { soundNumbers } from "../../src/shared/soundNumbers";
import type { TablePart } from "../../src/shared/tables";

const names = ["菜园", "蘑菇林", "萤火沼", "南瓜地", "旧石场", "霜雪坡"];

/** One for every five chapters. */
export default {
  mapConfig: Object.fromEntries(
    names.map((name, index) => [index + 1, { name, bgm: soundNumbers.battleMusic, map: index + 1 }]),
  ),
} satisfies TablePart;
