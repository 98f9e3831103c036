/*
 * Shows the milestones as a list, the present points as a mark beside them, and a button that
 * leads back to the next milestone. SetItemList builds the list on its first call and refreshes it
 * when Event_HbPointRef comes. On opening, the list starts at its lowest row, rests, and then
 * scrolls to the milestone that comes next; touch is locked during the rest. The rows take their
 * progress from HandbookPointData and the claimed number from HandbookModel.
 */
import { GameEvent, Language, TimeMgr } from "../../base";
import { Events, UiComponent, UiList, UiLoader, UiObject, UiProgressBar } from "../../engine";
import type { AwardRecord } from "../../shared/tables";
import { BaseView, BottomNode, GetImageUrl, LoopItemBase, type LoopList } from "../../ui";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { GetItemDatas } from "../goods/awards";
import type { ItemIconData } from "../goods/ItemIconData";
import { HandbookModel } from "./HandbookModel";
import type { HandbookPointData } from "./HandbookPointData";

/** Of a milestone, as the layout has it. */
const rowHeight = 200;
/** Milliseconds at the first milestone before the list goes to the next one. */
const rests = 600;

class HbPointItem extends LoopItemBase<HandbookPointData> {
  private awards!: LoopList<ItemIconData>;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.awards = this.MakeList(com.child("itemList", UiList), ItemIconLoop);
  }

  override RefreshDataInfo(index: number, point: HandbookPointData): void {
    super.RefreshDataInfo(index, point);
    const { id, count, awards } = point.GetPointCon();
    this.SetItemList(awards);
    this.com.child("count", UiObject).text = `${count}`;
    this.SetProBar(point);
    // Milestones are claimed in order, so each id up to awardIdx is taken: with awardIdx 2, ids 1
    // and 2. The mask covers the ticked card until then.
    const isTaken = id <= HandbookModel.Ins.awardIdx;
    this.com.child("mask", UiObject).visible = !isTaken;
    this.com.child("desc", UiObject).text = Language.GetStr(isTaken ? "l176" : "l177");
  }

  private SetItemList(awards: readonly AwardRecord[]): void {
    this.awards.SetData(GetItemDatas(awards));
    this.awards.RefreshVirtualList();
  }

  /** The bar leads to the milestone above; the highest has none. The mark climbs with the points. */
  private SetProBar(point: HandbookPointData): void {
    const bar = this.com.child("SubBar", UiProgressBar);
    const mark = this.com.child("curCountNode", UiComponent);
    // Row 0 holds the highest milestone, because the list is sorted downwards.
    bar.visible = this.index !== 0;
    mark.visible = bar.visible && point.ShowCurNode();
    if (!bar.visible) return;
    const { curProgress, targetProgress } = point.GetTaskProgress();
    const share = curProgress / targetProgress;
    // Points below this milestone give a negative share, such as (9 - 30) / 30 = -0.7, and the bar
    // has to show that as empty.
    bar.value = Math.max(0, Math.min(1, share));
    mark.child("curCount", UiObject).text = `${HandbookModel.Ins.allPoint}`;
    // The layout turns the bar upright, so its width runs up the screen and the mark climbs by
    // subtracting. With a width of 148 and a share of 0.5 it stands 74 above bar.y.
    mark.y = bar.y - bar.width * Math.min(1, share);
  }
}

/** All milestones of the handbook's points, the highest above. They are claimed on the handbook's own page. */
export class HbPointView extends BaseView {
  private loop: LoopList<HandbookPointData> | null = null;

  private get list(): UiList {
    return this._node!.child("awardList", UiList);
  }

  /** Row of the milestone that comes next. */
  private get nextRow(): number {
    const { awardIdx } = HandbookModel.Ins;
    // Milestone number k lies in row length - k. Ten milestones with 3 claimed give 10 - 3 - 1 =
    // 6, the row of the fourth. With all claimed the result would be -1 and is held at 0.
    return Math.max(0, HandbookModel.Ins.GetPointMapValue().length - awardIdx - 1);
  }

  override OnInitData(): void {
    this._playOpenAnim = true;
  }

  override InitCell(): void {
    this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns).CellRefresh(
      this.winName,
    );
    this._node!.child("returnBtn", UiObject).onClick(this, this.GoToNext);
    this.SetItemList();
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_HbPointRef, this, this.SetItemList);
  }

  private SetItemList(): void {
    const points = HandbookModel.Ins.SortPointList(HandbookModel.Ins.GetPointMapValue());
    // The list stands already, so neither the opening scroll nor the listener is set up again.
    if (this.loop) {
      this.loop.SetData(points);
      this.loop.RefreshVirtualList();
      return;
    }
    this.loop = this.MakeList(this.list, HbPointItem);
    this.loop.SetData(points);
    this.loop.StartCreate();
    this.loop.MoveToIndex(points.length - 1);
    this.list.touchable = false;
    TimeMgr.once(rests, this, () => {
      this.GoToNext();
      this.list.touchable = true;
      this.list.on(Events.Scroll, this, this.ScrollUpdate);
    });
  }

  private GoToNext(): void {
    this.loop?.MoveToIndex(this.nextRow, true);
  }

  /** The way back shows while the next milestone is out of sight. */
  private ScrollUpdate(): void {
    const { scrollY, height } = this.list;
    const first = Math.ceil(scrollY / rowHeight);
    const last = Math.ceil((scrollY + height) / rowHeight);
    // Counts rows from 1, as first and last do. Scrolled by 500 with a height of 1000, first is 3
    // and last is 8: target 5 hides the button, target 9 shows it with the first picture and
    // target 2 with the second.
    const target = HandbookModel.Ins.GetPointMapValue().length - HandbookModel.Ins.awardIdx;
    const button = this._node!.child("returnBtn", UiComponent);
    button.visible = target < first || target > last;
    const image = first <= target ? "tujian_btn_top" : "tujian_btn_top02";
    if (button.visible) button.child("returnBtnImage", UiLoader).url = GetImageUrl(image) ?? "";
  }

  override OnReleaseUI(): void {
    // The empty field makes the next SetItemList build the list anew.
    this.loop = null;
  }
}
