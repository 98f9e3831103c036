/*
 * Runs the handbook window: quality tabs, a list of hero cards, and a bar of points with a chest
 * for the next milestone. A picked tab and news from the model lead to the same refresh, which
 * refills one shared array of pages and hands it to the list. The chest has its own path: a tap
 * plays the opening, the end of that effect sends the claim, and until then redraws of the chest
 * are held back. Flying points are drawn by pooled items, which the window disposes of on release.
 */
import { CFG, GameEvent, Language, TimeMgr } from "../../base";
import { UiComponent, UiList, UiLoader, UiObject, UiProgressBar, UiText } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { soundNumbers } from "../../shared/soundNumbers";
import {
  BaseView,
  BottomNode,
  GetImageUrl,
  LoopItemBase,
  type LoopList,
  SoundMgr,
  SpineAnimMgr,
  UIMgr,
} from "../../ui";
import { GetItemDatas } from "../goods/awards";
import { HandbookHeroCard } from "./HandbookHeroCard";
import type { HandbookHeroData } from "./HandbookHeroData";
import { HandbookModel } from "./HandbookModel";
import { HbPointAniItem } from "./HbPointAniItem";

/**
 * `count` is passed on as the quality whose heroes the tab shows, not as a number of rows.
 */
type TabRow = { count: number; name: string };

const chosenText = "#ffffff";
const otherText = "#6380ff";
const rowHeight = 300;
/** Seconds after which a claim counts as refused. */
const patience = 10;
/** Where the first point of a hero leaps up. */
const firstShift = { x: 7, y: 26 };

class HbTabItem extends LoopItemBase<TabRow> {
  private data!: TabRow;

  override RefreshDataInfo(index: number, data: TabRow): void {
    super.RefreshDataInfo(index, data);
    this.data = data;
  }

  RefTabList(chosen: number): void {
    const isChosen = this.index === chosen;
    this.com.child("NorBg", UiObject).visible = false;
    this.com.child("SelBg", UiObject).visible = isChosen;
    this.com.child("TitleName", UiText).color = isChosen ? chosenText : otherText;
  }

  RefRed(quality: number): void {
    this.com.child("TitleName", UiText).text = this.data.name;
    this.com.child("SelBg", UiLoader).url = GetImageUrl(`tujian_btn_teb_0${quality}`) ?? "";
    this.com.child("RedDot", UiObject).visible = HandbookModel.Ins.CheckQualityRed(quality);
  }
}

class HbHeroItem extends LoopItemBase<HandbookHeroData> {
  private card: HandbookHeroCard | null = null;

  override RefreshDataInfo(index: number, page: HandbookHeroData): void {
    super.RefreshDataInfo(index, page);
    this.com.height = rowHeight;
    // A list item can be refreshed with another hero, so the card is made once per item and then
    // only refilled.
    if (!this.card) {
      this.card = new HandbookHeroCard();
      this.card.Init(this.com.child("HeroCard", UiComponent));
    }
    this.card.RefreshDataInfo(index, page.GetHeroData() ?? null);
    this.com.child("RedNode", UiObject).visible = HandbookModel.Ins.CheckHeroInfoRed(page.heroId) > 0;
  }

  /**
   * The card was made by this item and not by the list, so showing, hiding and release have to be
   * passed on to it.
   */
  override OnEnable(): void {
    this.card?.Enable();
  }

  override OnHide(): void {
    this.card?.Hide();
  }

  override OnReleaseUI(): void {
    this.card?.dispose();
    this.card = null;
  }
}

/** The handbook: all heroes by quality, and the points that knowing them gives. */
export class HandbookMainView extends BaseView {
  private _tabIndex = 0;
  private tabs!: LoopList<TabRow>;
  private heroes!: LoopList<HandbookHeroData>;
  private readonly pages: HandbookHeroData[] = [];
  private readyId: number | undefined;
  private openId: number | undefined;
  /** The chest of a milestone springs open. */
  private isOpening = false;
  /** Points that have flown since the window opened. */
  private readonly flights = new Set<HbPointAniItem>();

  private get model(): HandbookModel {
    return HandbookModel.Ins;
  }

  private get points(): UiComponent {
    return this._node!.child("PointNode", UiComponent);
  }

  override OnInitData(): void {
    this._playOpenAnim = true;
  }

  override InitCell(): void {
    const node = this._node!;
    this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns).CellRefresh(
      this.winName,
    );
    this.CreateSp(effectNumbers.handbookIdle, node.child("idleEffParent", UiObject).node);
    this.heroes = this.MakeList(node.child("HeroList", UiList), HbHeroItem);
    this.heroes.SetData(this.pages);
    this.heroes.StartCreate();
    // SetTab selects the first tab at once, and that refills `heroes`; the hero list must
    // therefore exist by now.
    this.SetTab();
    this.RefBar();
    this.heroes.PlayIn();
  }

  override OnBtnClick(): void {
    this.points.child("pointBtn", UiObject).onClick(this, this.TapMilestone);
    for (const icon of [this.points.child("pointImg", UiObject), this._node!.child("pointImg2", UiObject)])
      icon.onClick(this, () => UIMgr.Instance.OpenWin("HbPointView"));
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_HandBookRef, this, this.RefAll);
    // Passes the quality of the open tab, so that the refresh concerns the tab on show.
    this.AddEvent(GameEvent.Event_Player_Init, this, () =>
      this.RefAll(CFG.dextabsConfig[this._tabIndex].count),
    );
    this.AddEvent(GameEvent.Event_HbPointRef, this, this.RefBar);
  }

  // Tabs and heroes

  SetTab(): void {
    this.tabs = this.MakeList<TabRow>(this._viewIns.child("tabList", UiList), HbTabItem);
    this.tabs.SetItemClick((index) => this.SelTab(index, true));
    this.tabs.SetData(CFG.dextabsConfig);
    this.tabs.StartCreate(false);
    this.tabs.SetBouncebackEffect(false);
    this.SelTab(0, true);
  }

  /** The player picks a tab; news name the quality that has changed, and concern this tab or another. */
  SelTab(value: number | undefined, direct = false): void {
    // Has to be set before the list is refilled: the cards read it to decide whether to put out
    // the lights of a first star.
    this.model.isServerRef = !direct;
    // With `direct`, `value` is the index of a tab; otherwise it is a quality, which the model
    // turns into an index. News that match no tab, or another one, end at the check below.
    const chosen = direct ? value! : this.model.ChangeTo012(value, 1);
    if (direct) this._tabIndex = value!;
    if (chosen === undefined || chosen !== this._tabIndex) return;
    for (const [index, item] of (this.tabs.GetItemList() as HbTabItem[]).entries()) {
      item.RefTabList(chosen);
      item.RefRed(CFG.dextabsConfig[index].count);
    }
    this.RefBookList(chosen);
    // Only a pick goes back to the top; news leave the player where he has scrolled to.
    if (direct) this.heroes.MoveToIndex(0);
  }

  private RefBookList(tab: number): void {
    this.model.GetHeroMapByQua(CFG.dextabsConfig[tab].count, this.pages);
    this.heroes.SetData(this.pages);
    this.heroes.RefreshVirtualList();
  }

  RefAll(quality?: number): void {
    this.SelTab(quality);
    this.RefBar();
  }

  // Points

  RefBar(): void {
    // Milestones count from 1, rows from 0. With 130 points and a `count` of 100, `shown` is 100
    // and the bar stands at 1, so surplus points do not overfill it.
    const { count } = CFG.pointsConfig[this.model.nextMilestone - 1];
    const shown = Math.min(this.model.allPoint, count);
    const bar = this.points.child("pointBar", UiProgressBar);
    bar.value = shown / count;
    bar.child("title", UiObject).text = `${Language.GetStr("l175")}${shown}/${count}`;
    this.points.child("pointRed", UiObject).visible = false;
    this._node!.child("heroNum", UiObject).text =
      `${this.model.GetActiveHeroNum()}/${this.model.GetHeroMapValue().length}`;
    this.SetGetPointBtn();
  }

  /** The chest of the next milestone hops as soon as it can be opened. While it springs open, news wait. */
  private SetGetPointBtn(): void {
    // A redraw at this moment would hide the opening effect while it still plays.
    if (this.isOpening) return;
    const isReady = this.model.CheckCanGetPoint() !== undefined;
    this.points.child("pointOpenEff", UiObject).visible = false;
    this.points.child("pointBtn", UiComponent).child("Icon", UiObject).visible = !isReady;
    if (isReady) this.readyId = this.Play("pointEff", effectNumbers.milestoneReady, this.readyId);
    else this.StopIdleEff();
  }

  /**
   * Creates the effect the first time and replays it afterwards, with `over` to be called at its
   * end. Callers must store the returned id, or the next call would create a second effect.
   */
  private Play(holder: string, effect: number, id: number | undefined, over: (() => void) | null = null) {
    const node = this.points.child(holder, UiObject);
    node.visible = true;
    if (id === undefined) return this.CreateSp(effect, node.node, null, over);
    SpineAnimMgr.Replay(id, 0, over);
    return id;
  }

  private StopIdleEff(): void {
    this.points.child("pointEff", UiObject).visible = false;
    SpineAnimMgr.StopAnim(this.readyId);
  }

  private TapMilestone(): void {
    const button = this.points.child("pointBtn", UiObject);
    const opening = this.points.child("pointOpenEff", UiObject);
    if (this.model.CheckCanGetPoint() !== undefined) {
      this.StopIdleEff();
      // From here until ReGetAward the chest and the hero list take no taps, so a second tap
      // cannot start another opening.
      this.isOpening = true;
      this.SetTouch(false);
      SoundMgr.PlaySound(soundNumbers.chestOpens);
      this.openId = this.Play("pointOpenEff", effectNumbers.milestoneOpens, this.openId, () =>
        this.ReGetAward(),
      );
      return;
    }
    opening.visible = false;
    SpineAnimMgr.StopAnim(this.openId);
    const { awards } = CFG.pointsConfig[this.model.nextMilestone - 1];
    // The tip is anchored to the middle of the button's top edge, in global coordinates.
    UIMgr.Instance.OpenWin("AwardsTipsViewMin", [
      GetItemDatas(awards),
      button.localToGlobal(button.width / 2, 0),
    ]);
  }

  private SetTouch(on: boolean): void {
    this.points.child("pointBtn", UiObject).touchable = on;
    this.heroes.list.touchable = on;
  }

  /**
   * Asks the model again, because the milestone may have changed while the chest was opening. With
   * nothing to claim, no request is sent.
   */
  private ClaimMilestone(): void {
    const milestone = this.model.CheckCanGetPoint();
    if (milestone !== undefined) this.model.C_heroBookAward(milestone);
  }

  private ReGetAward(): void {
    // Cleared before the claim goes out, so that its answer can redraw the chest.
    this.isOpening = false;
    this.SetTouch(true);
    this.ClaimMilestone();
    // Without an answer the chest closes again.
    TimeMgr.onceSec(patience, this, this.RefBar);
  }

  // A point flies from a card to the others

  SetAnimeData(start: UiObject, isFirst: boolean): void {
    const end = this.points.child("pointImg", UiObject);
    this.StartAnime(start, end, isFirst);
  }

  private StartAnime(start: UiObject, end: UiObject, isFirst: boolean): void {
    // Starts 200 units above a point a quarter into the button: for one of 80 by 40 the local
    // point is (20, 10 - 200), that is (20, -190).
    const from = start.localToGlobal(start.width / 4, start.height / 4 - 200);
    const to = end.localToGlobal(end.width / 8, end.height / 8);
    const shift = isFirst ? firstShift : { x: 0, y: 0 };
    const pool = this.model._itemList;
    // Takes the item at the front of the model's pool, or makes a new one when the pool is empty.
    const item = pool.shift() ?? new HbPointAniItem(pool);
    // A set, because a pooled item may fly more than once but is to be disposed of once.
    this.flights.add(item);
    item.SetData(this._viewIns, to, { x: from.x + shift.x, y: from.y + shift.y });
    item.StartSpawnAnime();
  }

  override OnReleaseUI(): void {
    // A window that closes in mid-opening still claims the award, without waiting for the end of
    // the effect.
    if (this.isOpening) this.ClaimMilestone();
    this.isOpening = false;
    this._tabIndex = 0;
    // With the ids forgotten, Play would create its effects anew.
    this.readyId = undefined;
    this.openId = undefined;
    for (const item of this.flights) item.OnDispose();
    this.flights.clear();
  }
}
