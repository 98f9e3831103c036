import { CLanguage, GameEvent } from "../../base";
import { type UiComponent, UiList, UiObject } from "../../engine";
import { type RankAwardRow, RankCommType } from "../../shared/tables/rankComm";
import { format } from "../../shared/text";
import { LoopItemBase, type LoopList, TcBaseView } from "../../ui";
import { ShowAwards } from "../common/awardList";
import { ItemIconLoop } from "../common/ItemIconLoop";
import type { ItemIconData } from "../goods/ItemIconData";
import { RankCommModel } from "../rankComm/RankCommModel";
import { FallenRelicFightingModel } from "./FallenRelicFightingModel";

const medals = [1, 2, 3];

/** What some places of a day bring. The first three rows are the first three places. */
class FallenRelicRankItem extends LoopItemBase<RankAwardRow> {
  private awards!: LoopList<ItemIconData>;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.awards = this.MakeList(com.child("AwardList", UiList), ItemIconLoop);
  }

  override RefreshDataInfo(index: number, row: RankAwardRow): void {
    super.RefreshDataInfo(index, row);
    for (const place of medals) this.com.child(`Medal${place}`, UiObject).visible = place === index + 1;
    this.com.child("RankTxt", UiObject).text = index < medals.length ? "" : row.rankRange.join("-");
    ShowAwards(this.awards, row.awards);
  }
}

/** The awards of each day's places in the lost relic. */
export class FallenRelicRankAwardView extends TcBaseView {
  override InitCell(): void {
    this.SetTitleTxt(CLanguage.GetText("c143"));
    const ranks = this.MakeList(this._animNode!.child("RankList", UiList), FallenRelicRankItem);
    ranks.SetData(FallenRelicFightingModel.Ins.GetRankData());
    ranks.StartCreate();
    this.ShowPlace();
    RankCommModel.Ins.CRankActInfo(RankCommType.FallenRelic);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Rank_RefView, this, (type) => {
      if (type === RankCommType.FallenRelic) this.ShowPlace();
    });
  }

  private ShowPlace(): void {
    const index = RankCommModel.Ins.GetRankList(RankCommType.FallenRelic)?.myRankIndex ?? -1;
    const place = index < 0 ? CLanguage.GetText("c305") : index + 1;
    this._animNode!.child("MyRankTxt", UiObject).text = format(CLanguage.GetText("c144"), place);
  }
}
