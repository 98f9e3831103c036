import { GameModelBase, Singleton } from "../../base";

/** The main line's chapters. */
export class ChapterModel extends GameModelBase {
  /** The chapter to play next; the last one stays when it is cleared. */
  curChapterNum = 1;

  static get Ins(): ChapterModel {
    return Singleton(ChapterModel);
  }

  /** Asks the server for a battle; tells whether a request went out. */
  CBattle(_chapterId: number): boolean {
    return false;
  }
}
