import type { TablePart } from "../../src/shared/tables";

/** Titles of what each chapter's `intro` lists, in its order: the land, the new bugs, the boss. */
export default {
  mainlineGlobalConfig: { introType: ["l321", "l322", "l323"], playerCount: 10 },
} satisfies TablePart;
