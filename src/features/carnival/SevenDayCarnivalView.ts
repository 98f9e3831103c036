import { CLanguage, GameEvent, Language, RedDotEvent, TimeMgr, TimeUtil } from "../../base";
import { UiComponent, UiList, UiLoader, UiObject } from "../../engine";
import { AwardState } from "../../shared/awardState";
import { format } from "../../shared/text";
import { AddNotify_C, BaseView, BottomNode, GetImageUrl, type LoopList, UITabCustom } from "../../ui";
import { NextStep } from "../../ui/NextStep";
import { CommModel } from "../common/CommModel";
import { ShowGoals } from "../common/GoalItem";
import { PointBar, type PointGift } from "../common/PointBar";
import { type Offer, OfferItem } from "../shop/OfferItem";
import { toOffer } from "./basket";
import { CarnivalModel, CarnivalPage } from "./CarnivalModel";
import { CarnivalTabItem } from "./CarnivalTabItem";
import { type CarnivalGoal, CarnivalTaskItem, toGoal } from "./CarnivalTaskItem";

/** Pictures of each edition, by the loader that shows them. */
const gearImages: Readonly<Record<string, string>> = {
  titleBg: "qtjnh_img_tittle_0",
  childTabBg: "qtjnh_img_teb_di_0",
};
const ground = "resources/UI/Image/BigTexture/qtjnh_img_bg_0{0}.png";

/** Seven days, each with its tasks and baskets, and gifts for the points of all tasks. */
export class SevenDayCarnivalView extends BaseView {
  /** From 0. */
  private day = 0;
  private page = CarnivalPage.Tasks;
  /** Day and page whose rows stand in the lists. */
  private place = "";
  /** The page stays where it is, wherever something waits. */
  private isPageKept = false;
  private isFirst = true;
  private days!: LoopList<number>;
  private tabs!: UITabCustom;
  private tasks!: LoopList<CarnivalGoal>;
  private gifts!: LoopList<Offer>;
  /** Baskets are sold without a question, and news of a task may bring them under the finger that claims. */
  private readonly shelf = new NextStep();
  private points!: PointBar;

  override OnInitData(): void {
    this.day = 0;
    this.page = CarnivalPage.Tasks;
    this.isPageKept = false;
    this.isFirst = true;
  }

  override InitCell(): void {
    const node = this._node!;
    const model = CarnivalModel.Ins;
    this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns).CellRefresh(
      this.winName,
    );
    this.tasks = this.MakeList(node.child("taskList", UiList), CarnivalTaskItem);
    this.gifts = this.MakeList(node.child("giftList", UiList), OfferItem);
    for (const list of [this.tasks, this.gifts]) {
      list.SetData([]);
      list.StartCreate();
    }
    this.points = this.MakeCell(PointBar, node.child("PointBar", UiComponent), this._viewIns);
    const first = model.GetFirstRedDay();
    this.tabs = this.MakeCell(
      UITabCustom,
      node.child("childTabList", UiList),
      this._viewIns,
      model.GetTabDataList(first),
    );
    this.tabs.SetItemClickFun((page) => this.SelChlidTab(page));
    this.days = this.MakeList(node.child("tabList", UiList), CarnivalTabItem);
    this.days.SetItemClick((day) => this.SelTab(day));
    this.days.SetData(model.GetAllTabData());
    this.days.StartCreate(false);
    this.days.SetBouncebackEffect(false);
    this.SelTab(first);
    this.SetPointAward();
    this.SetGearLoader();
    this.SetTime();
    TimeMgr.loop(1000, this, this.SetTime);
    node.getTransition("CarnivalAni")?.play();
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_JNH_UpdataTask, this, this.SetTab);
    this.AddEvent(GameEvent.Event_JNH_UpdataScore, this, this.SetPointAward);
    // The line was lost, maybe with the answer of a chest.
    this.AddEvent(GameEvent.Event_JNH_AllInfo, this, this.SetPointAward);
    this.AddEvent(RedDotEvent.Reddot_REFRESH_REDDOT, this, this.RefTab);
  }

  // Days and pages

  /** After news of one task the window leads to what waits. */
  private SetTab(day?: number): void {
    this.isPageKept = day === undefined;
    this.SelTab(this.day);
    this.RefTab();
  }

  private RefTab(): void {
    this.days.SetData(CarnivalModel.Ins.GetAllTabData());
    this.days.RefreshVirtualList();
    this.markDay();
  }

  private SelTab(day: number): void {
    const wait = day + 1 - CarnivalModel.Ins.openDays;
    if (wait > 0) {
      AddNotify_C(format(CLanguage.GetText("c104"), wait));
      return;
    }
    this.day = day;
    this.markDay();
    this.SetChildTab();
  }

  private markDay(): void {
    for (const item of this.days.GetItemList()) (item as CarnivalTabItem).SetSelect(this.day);
  }

  private SetChildTab(): void {
    const waiting = this.isPageKept ? undefined : CarnivalModel.Ins.GetFirstRedChildTab(this.day);
    this.tabs.RefShow(CarnivalModel.Ins.GetTabDataList(this.day));
    this.tabs.ItemSelect(waiting ?? this.page, null, true);
  }

  private SelChlidTab(page: CarnivalPage): void {
    this.page = page;
    this.tasks.list.visible = page === CarnivalPage.Tasks;
    this.gifts.list.visible = page === CarnivalPage.Gifts;
    const place = `${this.day} ${page}`;
    const baskets = page === CarnivalPage.Gifts ? CarnivalModel.Ins.SetGiftSort(this.day + 1) : [];
    this.shelf.Show(`${baskets.map(({ id }) => id)}`);
    if (page === CarnivalPage.Tasks) this.RefTaskList(place === this.place);
    else this.RefGiftList(baskets.map(toOffer));
    if (place !== this.place) for (const { list } of [this.tasks, this.gifts]) list.scrollTop();
    this.place = place;
  }

  /** Where the player was already, what has been claimed shrinks away. */
  private RefTaskList(isNews: boolean): void {
    const tasks = CarnivalModel.Ins.GetAllTaskData(this.day);
    CarnivalModel.Ins.SetSort(tasks);
    const goals = tasks.map(toGoal);
    if (isNews) {
      ShowGoals(this.tasks, goals);
    } else {
      this.tasks.SetData(goals);
      this.tasks.RefreshVirtualList();
    }
    if (this.isFirst) this.tasks.PlayIn();
    this.isFirst = false;
  }

  /** Who has seen the baskets needs no red dot for them. */
  private RefGiftList(offers: readonly Offer[]): void {
    const setting = CarnivalModel.Ins.giftSetting(this.day);
    if (!CommModel.Ins.GetSetting(setting)) CommModel.Ins.CSetting(setting, "true");
    this.gifts.SetData(offers.map((offer) => ({ ...offer, buy: () => this.shelf.Accepts() && offer.buy() })));
    this.gifts.RefreshVirtualList();
  }

  // Points and time

  private SetPointAward(): void {
    const model = CarnivalModel.Ins;
    const gifts = model.GetGiftData().map((_, index) => toGift(index));
    this.points.Show(model.STaskData?.score ?? 0, gifts);
  }

  private SetTime(): void {
    const left = CarnivalModel.Ins.GetRemainTime();
    const text = format(Language.GetStr("l64"), TimeUtil.GetDownTime(Math.max(0, left)));
    this._node!.child("timeTxt", UiObject).text = text;
    // After a lost line the model knows of no carnival for a moment.
    if (left > 0 || !CarnivalModel.Ins.STaskData) return;
    TimeMgr.clear(this, this.SetTime);
    AddNotify_C(Language.GetStr("l58"));
    this.CloseWin();
  }

  private SetGearLoader(): void {
    const { Gear, CarnivalGearConfig } = CarnivalModel.Ins;
    this._viewIns.child("bg", UiLoader).url = format(ground, Gear);
    for (const [name, image] of Object.entries(gearImages))
      this._node!.child(name, UiLoader).url = GetImageUrl(`${image}${Gear}`) ?? "";
    this._node!.child("title", UiObject).text = CarnivalGearConfig?.name ?? "";
  }
}

function toGift(index: number): PointGift {
  const model = CarnivalModel.Ins;
  const { code: need, awards, isChest } = model.points[index + 1];
  const open = model.GetPointRed(index) ? AwardState.Claimable : AwardState.Open;
  return {
    need,
    awards,
    isShown: isChest === 0,
    state: model.GetGiftData()[index] === 1 ? AwardState.Claimed : open,
    claim() {
      if (model.GetPointRed(index)) model.CjNHScoreAward(index + 1);
    },
  };
}
