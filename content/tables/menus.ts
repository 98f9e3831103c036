import type { Tables } from "../../src/shared/tables";

/** Rows come with the screens that they open. */
const tables: Partial<Tables> = {
  menuTableConfig: [],
  winJumpConfig: {},
  dungeonConfig: {},
};

export default tables;
