/*
 * Shows one chapter's chests under a strip of chapters. Opening the view and each award update ask
 * the model which chapter to select; the strip then moves there, its neighbours shrink, and the
 * chest list is filled again. A task update refills the chests alone and leaves the strip where it
 * is.
 */
import { GameEvent } from "../../../base";
import { Ease, UiComponent, UiList } from "../../../engine";
import { AnimHelper, BaseView, BottomNode, type LoopList } from "../../../ui";
import { type ChapBoxData, ChapterModel } from "../ChapterModel";
import { ChapterBoxItem } from "./ChapterBoxItem";
import { ChapterTaskItem } from "./ChapterTaskItem";

/** Of the chapters beside the chosen one. */
const smallScale = 0.7;
const growTime = 0.1;

/** The chests of the first chapter that still has one, between its neighbours. */
export class ChapterBoxView extends BaseView {
  protected override _playOpenAnim = true;
  /** A place for each chapter, and an empty one at either end. */
  private readonly _boxDatas: number[] = [];
  /**
   * The list gets this array once, in InitCell; ShowChests hands the same one to the model and
   * then has the list rebuilt.
   */
  private readonly _taskDatas: ChapBoxData[] = [];
  /**
   * The chosen chapter, counted from 1; 0 means that none has been chosen yet, so the first choice
   * jumps without animation.
   */
  private _selIndex = 0;
  private strip!: LoopList<number>;
  private chests!: LoopList<ChapBoxData>;

  override InitCell(): void {
    const node = this._node!;
    this.strip = this.MakeList(node.child("boxList", UiList), ChapterBoxItem);
    this.chests = this.MakeList(node.child("taskList", UiList), ChapterTaskItem);
    const bottom = this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns);
    bottom.CellRefresh(this.winName);
    bottom.SetListVisible(false);
    ChapterModel.Ins.SetBoxList(this._boxDatas);
    this.strip.SetData(this._boxDatas);
    this.chests.SetData(this._taskDatas);
    this.strip.StartCreate(false);
    this.strip.SetBouncebackEffect(false);
    this.chests.SetBouncebackEffect(false);
    // The strip follows the chests, not the finger.
    this.strip.SetTouchEffect(false);
    // Comes last, since it runs through to ShowChests and needs both lists set up.
    this.SetTab();
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_ChapterBoxAward_Update, this, this.SetTab);
    this.AddEvent(GameEvent.Event_TaskRef, this, this.ShowChests);
  }

  private SetTab(): void {
    this.strip.RefreshVirtualList();
    this.SelTab(ChapterModel.Ins.GetSelChapter());
  }

  private SelTab(chapter: number): void {
    const isFirst = this._selIndex === 0;
    const isMoved = !isFirst && chapter !== this._selIndex;
    this._selIndex = chapter;
    // The empty place at the front makes chapter and index agree, so chapter - 1 is the left
    // neighbour: for chapter 3 the strip moves to 2, with 3 in the middle.
    this.strip.MoveToIndex(chapter - 1, isMoved, true);
    for (const [index, item] of this.strip.list.children.entries()) {
      const isNeighbour = Math.abs(index - chapter) === 1;
      const scale = isNeighbour ? smallScale : 1;
      // The neighbours shrink towards the chosen one.
      item.setPivot(index < chapter ? 1 : index > chapter ? 0 : 0.5, 0.5);
      item.setScale(scale, scale);
      // Going from chapter 3 to 4, place 3 shrinks from 1 to 0.7 and place 4 grows from 0.7 to 1.
      if (isMoved && (isNeighbour || index === chapter))
        AnimHelper.PlayScaleAnime(item, isNeighbour ? 1 : smallScale, scale, 0, growTime, Ease.circIn);
    }
    this.ShowChests();
  }

  private ShowChests(): void {
    ChapterModel.Ins.SetChaperBoxData(this._selIndex, this._taskDatas);
    this.chests.StartCreate();
  }

  override OnReleaseUI(): void {
    this._selIndex = 0;
  }
}
