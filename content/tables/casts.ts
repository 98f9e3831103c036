import type { TablePart } from "../../src/shared/tables";
import { byStage, shots } from "../shots/shots";

/** What casts send out. */
export default {
  skillPrefabCnf: Object.fromEntries(
    Object.keys(shots).map((key) => [key, Number(key) > 0 ? byStage(Number(key)) : key]),
  ),
} satisfies TablePart;
