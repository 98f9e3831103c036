import type { Class } from "../../base";
import { UiList } from "../../engine";
import type { LoopItemBase, LoopList } from "../../ui";
import { type ActivityEvent, ActivityPage } from "./ActivityPage";

/** A page that lists the records of its event. A second one brings its records and their look, and nothing else. */
export abstract class ActivityListPage<Data, Row> extends ActivityPage {
  protected abstract readonly itemClass: Class<LoopItemBase<Row>>;
  /** Tells the page that something has changed. */
  protected abstract readonly news: ActivityEvent;
  protected rows!: LoopList<Row>;
  /** From the top down. */
  private shown: readonly Data[] = [];

  /** In the order in which a newly opened page shows them. */
  protected abstract GetDatas(): readonly Data[];
  protected abstract ToRow(data: Data): Row;

  override OnInitData(): void {
    super.OnInitData();
    this.shown = [];
  }

  override InitCell(): void {
    this.rows = this.MakeList(this._node!.child("AwardList", UiList), this.itemClass);
    super.InitCell();
    this.rows.PlayIn();
  }

  override OnEvent(): void {
    this.FollowActivity(this.news);
  }

  override OnEnable(arg?: unknown): void {
    this.shown = [];
    super.OnEnable(arg);
    this.rows.list.scrollTop();
  }

  protected override ShowActivity(): void {
    const datas = this.GetDatas();
    const isSame = datas.length === this.shown.length && datas.every((data) => this.shown.includes(data));
    if (isSame) this.ShowNews(datas);
    else {
      this.shown = [...datas];
      this.ShowRows(datas);
    }
  }

  /** Rows keep their places as long as the player looks at them: what he has just tapped stays under his finger. */
  protected ShowNews(_datas: readonly Data[]): void {
    this.ShowRows(this.shown);
  }

  private ShowRows(datas: readonly Data[]): void {
    this.rows.SetData(datas.map((data) => this.ToRow(data)));
    this.rows.RefreshVirtualList();
  }
}
