import type { Class } from "../../base";
import { UiList } from "../../engine";
import type { LoopItemBase, LoopList } from "../../ui";
import { type ActivityEvent, ActivityPage } from "./ActivityPage";

/** A page that lists the rows of its event. A second one brings its rows, and nothing else. */
export abstract class ActivityListPage<Row> extends ActivityPage {
  protected abstract readonly itemClass: Class<LoopItemBase<Row>>;
  /** Tells the page that something has changed. */
  protected abstract readonly news: ActivityEvent;
  private rows!: LoopList<Row>;
  /** Numbers of the rows, from the top down. */
  private order: readonly number[] = [];

  protected abstract GetRows(): readonly Row[];

  /** Lower ones stand above. */
  protected Rank(_row: Row): number {
    return 0;
  }

  override OnInitData(): void {
    super.OnInitData();
    this.order = [];
  }

  override InitCell(): void {
    this.rows = this.MakeList(this._node!.child("AwardList", UiList), this.itemClass);
    super.InitCell();
    this.rows.PlayIn();
  }

  override OnEvent(): void {
    this.Follow(this.news);
  }

  override OnEnable(arg?: unknown): void {
    this.order = [];
    super.OnEnable(arg);
    this.rows.list.scrollTop();
  }

  /** Rows keep their places as long as the player looks at them: what he has just tapped stays under his finger. */
  protected override ShowActivity(): void {
    const rows = this.GetRows();
    if (this.order.length !== rows.length)
      this.order = [...rows.keys()].sort((a, b) => this.Rank(rows[a]) - this.Rank(rows[b]));
    this.rows.SetData(this.order.map((index) => rows[index]));
    this.rows.RefreshVirtualList();
  }
}
