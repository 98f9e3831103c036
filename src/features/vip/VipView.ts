/*
 * Shows the VIP level picked in the strip of tabs, the gift of the day and the progress to the
 * next level. Opening the window selects the player's own level; a selection sets _showIndex and
 * leads to Refresh, which redraws from VipModel. Purchases and claims just send requests, and the
 * server's answer comes back as an event that refreshes again. The click on the chest, its drawing
 * and the release of the window share isOpening, which keeps the opening chest in view through
 * refreshes.
 */
import { CLanguage, GameEvent } from "../../base";
import { UiButton, UiComponent, UiList, UiLoader, UiObject, UiProgressBar } from "../../engine";
import { AwardState } from "../../shared/awardState";
import { effectNumbers } from "../../shared/effectNumbers";
import { soundNumbers } from "../../shared/soundNumbers";
import { format } from "../../shared/text";
import {
  AddNotify_C,
  BaseView,
  CommonBtn,
  LoopItemBase,
  type LoopList,
  SoundMgr,
  SpineAnimMgr,
  UIOtherTabCustomItem,
  UITabCustom,
} from "../../ui";
import { ShowAwards } from "../common/awardList";
import { CommModel } from "../common/CommModel";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { NumTOKMA } from "../common/MoneyHelp";
import type { ItemIconData } from "../goods/ItemIconData";
import { GetPriceIcon } from "../shop/price";
import { type VipLevelItemData, VipModel, vipTabKey } from "./VipModel";

class VipPrivilegeItem extends LoopItemBase<string> {
  override RefreshDataInfo(index: number, text: string): void {
    super.RefreshDataInfo(index, text);
    this.com.child("Des", UiObject).text = text;
  }
}

const tipColor = "#6DEA59";

/** One VIP level at a time: what it grants, and its gift. Beside it the gift of the day, and the way to the next level. */
export class VipView extends BaseView {
  /**
   * Both the index of the tab and the VIP level: GetVipLevelItemData reads the levels by position.
   */
  private _showIndex = 0;
  private tabs!: UITabCustom;
  private tabList!: UiList;
  private privileges!: LoopList<string>;
  private gift!: LoopList<ItemIconData>;
  private dayGift!: UiComponent;
  /** The chest that springs open, from the first time on. */
  private opening: number | undefined;
  /**
   * True from the click until the animation ends; it blocks a second click meanwhile.
   */
  private isOpening = false;

  override InitCell(): void {
    const node = this._node!;
    this.privileges = this.MakeList(node.child("VipPrivilegeList", UiList), VipPrivilegeItem);
    this.gift = this.MakeList(node.child("AwardList", UiList), ItemIconLoop);
    for (const list of [this.privileges, this.gift]) list.StartCreate(false);
    this.dayGift = node.child("DayAward", UiComponent);
    this.CreateSp(effectNumbers.chestReady, this.dayGift.child("EffectParent", UiComponent).node);
    this.tabList = node.child("TabList", UiList);
    this.tabList.scrollItemToViewOnClick = false;
    const levels = VipModel.Ins.GetTableDatas();
    this.tabs = this.MakeCell(UITabCustom, this.tabList, this._viewIns, levels, UIOtherTabCustomItem);
    // Has to be set before ShowOwnLevel, whose selection draws the window for the first time.
    this.tabs.SetItemClickFun((level) => this.Select(level));
    this.ShowOwnLevel();
  }

  override OnEnable(): void {
    this.tabs.RefShow(VipModel.Ins.GetTableDatas());
    this.ShowOwnLevel();
  }

  override OnBtnClick(): void {
    this._node!.child("NewPrice", UiObject).onClick(this, this.Buy);
    this.dayGift.onClick(this, this.OpenDayGift);
  }

  override OnEvent(): void {
    for (const event of [
      GameEvent.Event_Vip_UpdateView,
      GameEvent.Event_PlayerVipExp,
      GameEvent.Event_NewDay,
    ] as const)
      this.AddEvent(event, this, this.Refresh);
    // The tabs depend on the level, for their locks and for their number: below nextList
    // GetTableDatas stops at defaultList, from there on it gives them all. The shown level stays
    // the same.
    this.AddEvent(GameEvent.Event_PlayerVipLevel, this, () => {
      this.tabs.RefShow(VipModel.Ins.GetTableDatas());
      this.Refresh();
    });
  }

  private ShowOwnLevel(): void {
    const { vipLevel } = VipModel.Ins;
    this.tabList.scrollToView(vipLevel);
    this.tabs.ItemSelect(vipLevel, null, true);
  }

  /** The server remembers that the player has looked at it. */
  private Select(level: number): void {
    this._showIndex = level;
    // Opening the window counts as a look too, since it selects the player's own level. With "1"
    // stored, GetExistNewLevel gives 0.
    CommModel.Ins.CSetting(vipTabKey(level), "1");
    this.Refresh();
  }

  private Refresh(): void {
    const data = VipModel.Ins.GetVipLevelItemData(this._showIndex);
    if (data) this.ShowLevel(data);
    this.ShowDayGift();
    this.ShowExperience();
  }

  private ShowLevel(data: VipLevelItemData): void {
    const node = this._node!;
    const { con, giftState } = data;
    node.child("TitleTxt", UiObject).text = format(CLanguage.GetText("c211"), this._showIndex);
    const privileges = data.GetVipPrivilegeList();
    this.privileges.SetData(privileges);
    this.privileges.RefreshVirtualList();
    node.child("EmptyNode", UiObject).visible = privileges.length === 0;
    ShowAwards(this.gift, con.gift, giftState);
    const isBought = giftState === AwardState.Claimed;
    const old = node.child("OldPrice", UiComponent);
    old.child("Icon", UiLoader).url = GetPriceIcon(con.consume);
    old.child("Count", UiObject).text = NumTOKMA(con.oldPrice);
    const button = node.child("NewPrice", UiButton);
    CommonBtn.SetBtn(button, "", NumTOKMA(con.consume.count), GetPriceIcon(con.consume));
    // Old price and button give way to the tick once the gift is bought, so Buy checks nothing but
    // the level.
    old.visible = !isBought;
    button.visible = !isBought;
    node.child("BuyOver", UiObject).visible = isBought;
  }

  private ShowDayGift(): void {
    const { dayAwardState, vipLevel } = VipModel.Ins;
    const isClaimed = dayAwardState === AwardState.Claimed;
    const show = (part: string, visible: boolean) => {
      this.dayGift.child(part, UiObject).visible = visible;
    };
    this.dayGift.child("DayAwardTxt", UiObject).text = format(CLanguage.GetText("c214"), vipLevel);
    show("DayReddot", dayAwardState === AwardState.Claimable);
    // Exactly one of the three chests is shown: the springing one during the animation, otherwise
    // the ticked one if claimed, else the waiting one, even while nothing can be claimed yet.
    show("OverAward", isClaimed && !this.isOpening);
    show("EffectParent", !isClaimed && !this.isOpening);
    show("EffectOpenParent", this.isOpening);
  }

  private ShowExperience(): void {
    const model = VipModel.Ins;
    const node = this._node!;
    const next = model.GetNextUpLevelExp();
    node.child("LevelTxt", UiObject).text = `${model.vipLevel}`;
    const points = `[color=${tipColor}]${model.expRatio}[/color]`;
    node.child("TipsTxt", UiObject).text = format(CLanguage.GetText("c215"), points);
    // Experience is the total, so the bar does not start from zero at a new level: 150 of 600
    // gives 0.25. The cap holds for points that arrive ahead of the level, such as 700 of 600. At
    // the highest level next is -1 and must not be the divisor.
    node.child("VipPrg", UiProgressBar).value = model.IsMaxLevel() ? 1 : Math.min(1, model.vipExp / next);
    const text = model.IsMaxLevel() ? CLanguage.GetText("c216") : `${model.vipExp}/${next}`;
    node.child("ExpTex", UiObject).text = text;
  }

  private Buy(): void {
    if (VipModel.Ins.vipLevel >= this._showIndex) VipModel.Ins.CVipBuy(this._showIndex);
    else AddNotify_C(CLanguage.GetText("c210"));
  }

  /** The chest springs open; then the server is asked for what is in it. */
  private OpenDayGift(): void {
    if (this.isOpening || VipModel.Ins.dayAwardState !== AwardState.Claimable) return;
    this.isOpening = true;
    SoundMgr.PlaySound(soundNumbers.chestOpens);
    this.ShowDayGift();
    // Nothing is redrawn here: the opened chest stays in view until SGetDayGift marks the gift as
    // claimed and its event refreshes the window.
    const opened = () => {
      this.isOpening = false;
      VipModel.Ins.CGetDayGift();
    };
    if (this.opening) SpineAnimMgr.Replay(this.opening, 0, opened);
    else {
      const holder = this.dayGift.child("EffectOpenParent", UiComponent).node;
      this.opening = this.CreateSp(effectNumbers.chestOpens, holder, null, opened);
    }
  }

  override OnReleaseUI(): void {
    // When the window goes in the middle of the animation, the request is sent from here, so that
    // the click still counts. Clearing the effect's number makes the next click create a new one
    // instead of replaying one from the released window.
    if (this.isOpening) VipModel.Ins.CGetDayGift();
    this.opening = undefined;
    this.isOpening = false;
  }
}
