import { CFG, GameEvent, GameModelBase, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { fuben } from "../../net/schema/schema.js";
import type { TableText } from "../../shared/texts";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** Who has come through a chapter lately. */
    Event_ChapterIntro_Info: [recent: fuben.SMainLineRecent];
  }
}

/** The first kind of an introduction; all others are bugs. */
export const MapKind = 0;

/** A titled part of a chapter's introduction. */
export interface ChapterIntroItemData {
  /** Place in the row's `intro`. */
  type: number;
  /** Of the title. */
  txtId: TableText;
  ids: readonly number[];
}

/** What a chapter holds, and who has played it. */
export class ChapterIntroModel extends GameModelBase {
  private readonly _chapterIntroDataDic = new Map<number, ChapterIntroItemData[]>();

  static get Ins(): ChapterIntroModel {
    return Singleton(ChapterIntroModel);
  }

  /** By chapter. */
  get chapterIntroDataDic(): ReadonlyMap<number, readonly ChapterIntroItemData[]> {
    return this._chapterIntroDataDic;
  }

  override OnInitCache(): void {
    const { introType } = CFG.mainlineGlobalConfig;
    for (const [chapter, { intro }] of Object.entries(CFG.mainlineconfig)) {
      const parts = intro.map((ids, type) => ({ type, txtId: introType[type], ids }));
      this._chapterIntroDataDic.set(
        Number(chapter),
        parts.filter(({ ids }) => ids?.length > 0),
      );
    }
  }

  CheckRecent(id: number): void {
    this.CChapterRecent(id);
  }

  CChapterRecent(id: number): void {
    MainSocket.Ins.sendMsg(MsgId.fubenRecent, { id }, this.SChapterRecent, this);
  }

  SChapterRecent(recent: fuben.SMainLineRecent): void {
    this.DispatchEvent(GameEvent.Event_ChapterIntro_Info, recent);
  }
}
