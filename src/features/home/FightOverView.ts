import { UiList } from "../../engine";
import type { fuben } from "../../net/schema/schema.js";
import { BaseView } from "../../ui";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { SetSToCItemDatas } from "../goods/awards";
import type { ItemIconData } from "../goods/ItemIconData";

declare module "../../ui/windows" {
  interface WindowArgs {
    FightOverView: FightOverData;
  }
}

/** One finished battle. */
export class FightOverData {
  readonly chapterId: number;
  readonly lvId: number;
  readonly isWin: boolean;
  readonly awardList: ItemIconData[];

  constructor({ id, lvId, win, awards }: fuben.SSettlement) {
    this.chapterId = id;
    this.lvId = lvId;
    this.isWin = win === 1;
    this.awardList = SetSToCItemDatas(awards);
  }
}

/** What a battle has brought. */
export class FightOverView extends BaseView {
  override InitCell(): void {
    const loop = this.MakeList(this._viewIns.child("AwardsList", UiList), ItemIconLoop);
    loop.SetData(this.GetViewData<FightOverData>()!.awardList);
    loop.StartCreate();
    loop.list.touchable = false;
  }
}
