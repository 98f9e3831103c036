import { GameModelBase, Singleton } from "../../base";

/** The main line's chapters. */
export class ChapterModel extends GameModelBase {
  static get Ins(): ChapterModel {
    return Singleton(ChapterModel);
  }

  /** Asks the server for a battle; tells whether a request went out. */
  CBattle(_chapterId: number): boolean {
    return false;
  }
}
