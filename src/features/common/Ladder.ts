import { type Class, TimeMgr } from "../../base";
import type { UiComponent, UiList } from "../../engine";
import { CellNode, type LoopList } from "../../ui";
import { LadderItem, type Step } from "./LadderItem";

/** Milliseconds in which the eye finds the page, before the rows move. */
const pause = 300;

/** The ladder of a page, over the list of `LadderRows` in the layout. */
export class Ladder<Data extends Step = Step> extends CellNode {
  private steps!: LoopList<Data>;
  private list!: UiList;

  override InitCell(
    list: UiList,
    window: UiComponent,
    itemClass: Class<LadderItem<Data>> = LadderItem,
  ): void {
    super.InitCell(list, window);
    this.list = list;
    this.steps = this.MakeList(list, itemClass);
    this.steps.SetData([]);
    this.steps.StartCreate();
  }

  Show(steps: readonly Data[]): void {
    this.steps.SetData(steps);
    this.steps.RefreshVirtualList();
  }

  /** Another ladder than before: its first rows pop in, then they lead down to a step. Until then touches wait. */
  Open(steps: readonly Data[], index: number, isFirstInView = false): void {
    this.Show(steps);
    this.list.scrollTop();
    this.steps.PlayIn();
    this.list.touchable = false;
    TimeMgr.once(pause, this, () => {
      this.MoveTo(index, isFirstInView);
      this.list.touchable = true;
    });
  }

  MoveTo(index: number, isFirstInView = false): void {
    const last = this.list.numItems - 1;
    if (last >= 0) this.steps.MoveToIndex(Math.min(Math.max(index, 0), last), true, isFirstInView);
  }

  override OnReleaseUI(): void {
    this.list.touchable = true;
  }
}
