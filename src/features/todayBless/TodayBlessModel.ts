/*
 * Holds the blessed job and its attribute bonus. Both start as null, so readers must expect that.
 */
import { GameModelBase, Singleton } from "../../base";
import type { AttrID } from "../../shared/attributes";

/** The job that is blessed today. */
export class TodayBlessModel extends GameModelBase {
  serverData: { attrType: AttrID; attrValue: number } | null = null;
  job: number | null = null;

  static get Ins(): TodayBlessModel {
    return Singleton(TodayBlessModel);
  }
}
