import { CFG, RedDotEvent } from "../../base";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { ChapterModel } from "./ChapterModel";

/** Chests that wait to be claimed, by chapter. */
export class Reddot_ChapterAward extends RedDotHand {
  override redDotName = "ChapterBoxView";

  override Init(): void {
    const main = new redDotNode(this.redDotName, RedDotMgr.Ins.root);
    for (const id of Object.keys(CFG.mainlineconfig).map(Number))
      new redDotNode(this.GetChapterRedName(id), main, () => ChapterModel.Ins.CheckChapterAwardCanGet(id));
    this.checkOn([RedDotEvent.Reddot_Chapter_Event]);
  }

  GetChapterRedName(id: number): string {
    return `ChapterRed${id}`;
  }
}
