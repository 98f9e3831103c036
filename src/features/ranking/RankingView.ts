import { CLanguage, GameEvent } from "../../base";
import { UiComponent, UiList, UiObject } from "../../engine";
import {
  AddNotify_C,
  BaseView,
  BottomNode,
  type LoopList,
  UITabCustom,
  type UITabCustomData,
} from "../../ui";
import { type Ranked, RankItem } from "../common/RankItem";
import { TimeNode } from "../common/TimeNode";
import { RankModel } from "./RankModel";

/** Who leads, what each place brings, and where the player stands. */
export class RankingView extends BaseView {
  private tabs: UITabCustomData[] = [];
  private actId: number | undefined;
  private ranks!: LoopList<Ranked>;
  /** Only while there are rankings to show. */
  private mine: RankItem | undefined;
  private time!: TimeNode;

  override OnInitData(): void {
    this.tabs = RankModel.Ins.GetTabShowData().filter(({ isShow }) => isShow);
  }

  override InitCell(): void {
    if (this.tabs.length === 0) {
      AddNotify_C(CLanguage.GetText("c200"));
      this.CloseWin();
      return;
    }
    const node = this._node!;
    this.time = this.MakeCell(TimeNode, node.child("TimeNode", UiComponent), node);
    this.ranks = this.MakeList(node.child("RankList", UiList), RankItem);
    this.ranks.SetData([]);
    this.ranks.StartCreate();
    this.mine = new RankItem();
    this.mine.Init(node.child("MyRankNode", UiComponent));
    const bottom = this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns);
    bottom.CellRefresh(this.winName);
    const bar = this.MakeCell(UITabCustom, bottom.GetTabList(), this._viewIns, this.tabs);
    bar.SetItemClickFun((index) => this.Select(index));
    bar.ItemSelect(0);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Rank_RefView, this, (actId) => actId === this.actId && this.Show());
  }

  private Select(index: number): void {
    const { name = "", arg } = this.tabs[index].config;
    this._node!.child("ActName", UiObject).text = name;
    this.actId = RankModel.Ins.GetRankActId(arg!);
    if (this.actId) RankModel.Ins.CRankActInfo(this.actId);
    this.Show();
  }

  /** What is known already stands at once; the answer puts it right. */
  private Show(): void {
    const { actId = 0, mine } = this;
    if (!mine) return;
    const own = RankModel.Ins.GetMyRank(actId);
    this.ranks.SetData(RankModel.Ins.GetViewShowRankList(actId));
    this.ranks.RefreshVirtualList();
    mine.com.visible = own !== undefined;
    if (own) mine.RefreshDataInfo(0, own);
    this.time.Show(RankModel.Ins.GetRankList_Id(actId)?.settTime);
  }

  override OnReleaseUI(): void {
    this.mine?.dispose();
    this.mine = undefined;
    this.actId = undefined;
  }
}
