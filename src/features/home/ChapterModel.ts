import { GameModelBase, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";

/** The main line's chapters. */
export class ChapterModel extends GameModelBase {
  /** The chapter to play next; the last one stays when it is cleared. */
  curChapterNum = 1;

  static get Ins(): ChapterModel {
    return Singleton(ChapterModel);
  }

  /** Asks the server for a battle; tells whether a request went out. */
  CBattle(chapterId: number): boolean {
    MainSocket.Ins.sendMsg(MsgId.fubenBattle, { id: chapterId, isNew: 0 });
    return true;
  }
}
