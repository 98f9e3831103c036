import { EventSystem, GameEvent, Language, TimeMgr } from "../../base";
import { type KitTween, UiComponent, UiList, UiObject, UiText } from "../../engine";
import { ShowWay } from "../../shared/award";
import { effectNumbers } from "../../shared/effectNumbers";
import { MoneyType } from "../../shared/money";
import { AnimHelper, BaseView, type LoopList, ViewAnimOper, ViewAnimState } from "../../ui";
import { ItemAnimationType, type ItemIconData } from "../goods/ItemIconData";
import type { AwardShow } from "./AwardsModel";
import { ItemIconLoop } from "./ItemIconLoop";
import { ItemSort } from "./itemSort";
import { PlayResAnime } from "./itemTips";

declare module "../../ui/windows" {
  interface WindowArgs {
    CommGetAwardsView: AwardShow;
  }
}

const burstEffect = effectNumbers.awardBurst;
const ribbonEffect = effectNumbers.awardRibbon;

/** Between the pops of two icons, in seconds. */
const popDelay = 0.05;
const popTime = 0.1;
const popScale = 1.3;

/** What flies to the player's balances. */
const flying: readonly (number | undefined)[] = [
  MoneyType.AWARD_GOLD,
  MoneyType.AWARD_DIAMOND,
  MoneyType.AWARD_ENERGY,
];

/** Celebrates what the player has just got. */
export class CommGetAwardsView extends BaseView {
  private _itemDatas: readonly ItemIconData[] = [];
  /** Pops the last icon; when it has, the list can be scrolled. */
  private _tweener: KitTween | null = null;
  /** Came while the window was loading. */
  private newest: AwardShow | null = null;
  private node!: UiComponent;
  /** Its money is on the way to the balances. */
  private isTaken = false;
  private loop!: LoopList<ItemIconData>;

  override OnInit(): void {
    super.OnInit();
    this.OnEvent();
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_AwardsUpdate, this, this.UpdateAwards);
  }

  override OnInitUI(): void {
    super.OnInitUI();
    this.node = this._viewIns.child("AnimNode1", UiComponent);
  }

  override InitCell(): void {
    const [awards, way] = this.newest ?? this.GetViewData<AwardShow>()!;
    this.newest = null;
    this.loop = this.MakeList(this.node.child("AwardsList", UiList), ItemIconLoop);
    this.Fill(ItemSort(awards, MoneyType.AWARD_HERO));
    this.node.child("TitleTxt", UiText).text = Language.GetStr(way === ShowWay.Extra ? "l136" : "l135");
    this.CreateSp(burstEffect, this.node.child("Burst", UiComponent).node);
    this.CreateSp(ribbonEffect, this.node.child("Ribbon", UiComponent).node);
    this.Appear();
    this.DispatchEvent(GameEvent.GameMomentShowBtn, false);
  }

  private Appear(): void {
    this._viewIns.getTransition("close")?.stop();
    this._viewIns.getTransition("open")?.play();
    this._viewIns.touchable = true;
  }

  override OnBtnClick(): void {
    this._viewIns.child("NextBtn", UiObject).onClick(this, this.Next);
  }

  /** Further awards take the place of those that are shown. */
  UpdateAwards(awards: ItemIconData[], way: number): void {
    if (!this._viewIns) {
      this.newest = [awards, way];
      return;
    }
    this.StopPops();
    // It was about to go.
    if (this.viewAnimState === ViewAnimState.CloseAnim) {
      this.PlayerAnim(ViewAnimOper.Open);
      this.Appear();
    }
    this.Fill(awards);
  }

  private Fill(awards: readonly ItemIconData[]): void {
    this._itemDatas = awards;
    this.isTaken = false;
    EventSystem.DispatchEvent(GameEvent.Event_Money_Due, [this.Money(), false]);
    for (const award of awards) award.AnimationType = ItemAnimationType.all;
    const { list } = this.loop;
    list.touchable = false;
    const isScrolling = this.FitHeight(list, Math.ceil(awards.length / list.perLine));
    this.loop.SetData(awards);
    this.loop.StartCreate();
    list.scrollTop();
    const last = list.numChildren - 1;
    for (const [index, child] of list.children.entries()) {
      child.setScale(0, 0);
      const args = [child, this.loop.GetItemList()[index], isScrolling && index === last];
      TimeMgr.onceSec(popDelay * (index + 1), this, this.Pop, args, false);
    }
  }

  /** The whole stands in the middle of the screen, however many rows there are. Tells whether they need scrolling. */
  private FitHeight(list: UiList, rows: number): boolean {
    const item = list.getFromPool()!;
    const height = rows * (item.height + list.lineGap) - list.lineGap;
    list.returnToPool(item);
    this.node.height = list.y + Math.min(list.height, height + list.topMargin + list.bottomMargin);
    return height > list.height;
  }

  private Pop(child: UiObject, { itemIcon }: ItemIconLoop, isLast: boolean): void {
    if (child.disposed) return;
    child.setPivot(0.5, 0.5);
    // The ring opened with the record already, when nobody could see it.
    itemIcon.SetAnimation(ItemAnimationType.circle);
    itemIcon.PopCritical();
    const popped = () => {
      this._tweener = null;
      this.loop.list.touchable = true;
    };
    const tween = AnimHelper.PlayScaleAnime(
      child,
      popScale,
      1,
      0,
      popTime,
      undefined,
      isLast ? popped : null,
    );
    if (isLast) this._tweener = tween;
  }

  private StopPops(): void {
    TimeMgr.clearAll(this);
    this._tweener?.kill();
    this._tweener = null;
  }

  private Money(): ItemIconData[] {
    return this._itemDatas.filter(({ moneyType, id }) => flying.includes(moneyType ?? id));
  }

  private Next(): void {
    const money = this.Money();
    if (money.length > 0) PlayResAnime(money);
    EventSystem.DispatchEvent(GameEvent.Event_Money_Due, [money, true]);
    this.isTaken = true;
    this.StopPops();
    // It opens in a way of its own, and shrinks away as others do. What lies below can be tapped already.
    this._animNode = this.node;
    this._viewIns.touchable = false;
    this._viewIns.getTransition("open")?.stop(true);
    this._viewIns.getTransition("close")?.play();
    this.CloseWin();
  }

  override OnHide(): void {
    this.DispatchEvent(GameEvent.GameMomentShowBtn, true);
    if (!this.isTaken) EventSystem.DispatchEvent(GameEvent.Event_Money_Due, [[], false]);
  }

  override OnReleaseUI(): void {
    this._itemDatas = [];
    this.newest = null;
  }
}
