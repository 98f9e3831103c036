/*
 * Registers the models, red dots and conditions of the home screen.
 */
import { CondType } from "../../shared/conditions";
import type { Feature } from "../feature";
import { ChapterModel } from "./ChapterModel";
import { Reddot_ChapterAward } from "./Reddot_ChapterAward";
import { Reddot_MainRoot } from "./Reddot_MainRoot";
import { SystemOpenModel } from "./SystemOpenModel";

export default {
  models: { ChapterModel, SystemOpenModel },
  redDots: { Reddot_MainRoot, Reddot_ChapterAward },
  conditions: {
    // Met once the player is past the chapter: a condition on chapter 3 holds from chapter 4 on.
    [CondType.Chapter]: (chapter) => ChapterModel.Ins.curChapterNum > chapter,
    [CondType.System]: (id) => SystemOpenModel.Ins.GetSystemOpenState(id),
  },
} satisfies Feature;
