import { CFG, CLanguage, GameEvent, TimeMgr, TimeUtil } from "../../base";
import { UiObject } from "../../engine";
import { TabGroup } from "../../shared/tables/widgets";
import { format } from "../../shared/text";
import { GetImageUrl, SpineAnimMgr } from "../../ui";
import { GetItemData } from "../goods/awards";
import { NewTopupOperativeModel } from "./NewTopupOperativeModel";
import { type Subject, TopupView } from "./TopupView";

/** Where the gears' effects play. */
const holders = ["EffectNode", "EffectNode2", "EffectNode3"];

/** The first recharge as an event, with the time that is left to buy and to claim. */
export class NewTopupOperativeView extends TopupView {
  protected readonly model = NewTopupOperativeModel.Ins;
  protected readonly tabGroup = TabGroup.RechargeEvent;
  protected readonly ground = "topup_event_";
  /** The lights behind the gears, by gear. */
  private lights: readonly (number | undefined)[] | undefined;
  /** The buttons are those of the sale. */
  private isOnSale = true;

  override InitCell(): void {
    if (!this.model.activity) {
      this.CloseWin();
      return;
    }
    super.InitCell();
  }

  override OnEvent(): void {
    super.OnEvent();
    this.AddEvent(GameEvent.Event_Player_Init, this, this.RefreshView);
  }

  protected FirstOf(waiting: readonly number[]): number | undefined {
    return waiting[0];
  }

  /** What its later days bring. */
  protected SubjectOf(gear: number): Subject {
    const [good] = this.model.GetGearData(gear).at(-1)!.awards;
    return {
      name: this.model.activity?.config?.name ?? "",
      about: `三天领完，还有${GetItemData(good).GetName()}`,
      picture: GetImageUrl(`topup_goods_${gear}`),
    };
  }

  protected ShowEffect(gear: number): void {
    this.lights ??= this.model
      .GetSpineIds()
      .map((effect, index) => this.CreateSp(effect, this.holder(holders[index]), () => this.DressFirst()));
    for (const [index, holder] of holders.entries()) this.show(holder, index + 1 === gear);
    this.DressFirst();
  }

  /** The first effect is the first recharge's too: here it wears the skin of the event. */
  private DressFirst(): void {
    SpineAnimMgr.SetSkin(this.lights?.[0], this.gearIndex === 0 ? "B" : "A");
  }

  protected override RefreshView(): void {
    const { activity } = this.model;
    if (!activity) return;
    this.SetTitleTxt(CFG.actBottomConfig[activity.actId]?.title ?? "首充豪礼");
    super.RefreshView();
    this.SetCountDownTimer();
  }

  /** After the sale only bought gears keep their button, and at the end none. */
  protected override RefreshBtn(gear: number): void {
    super.RefreshBtn(gear);
    this.show("WarningTxt", true);
    this.isOnSale = this.model.GetLimitedDownTime() > 0;
    const isOpen = this.model.CheckSystemOpen();
    if (this.isOnSale && isOpen) return;
    for (const name of ["DualBtn1", "DualBtn2", "OffNode"]) this.show(name, false);
    this.show("SingleBtn", isOpen && this.model.IsBought(gear));
  }

  private SetCountDownTimer(): void {
    TimeMgr.clear(this, this.CountDown);
    this.ShowTime();
    if (this.model.CheckSystemOpen()) TimeMgr.loop(100, this, this.CountDown);
  }

  /** The buttons change when the sale ends, and when all ends. */
  private CountDown(): void {
    const isOnSale = this.model.GetLimitedDownTime() > 0;
    if (isOnSale !== this.isOnSale || !this.model.CheckSystemOpen()) this.RefreshView();
    else this.ShowTime();
  }

  private ShowTime(): void {
    const left = this.model.GetDownTime() ?? 0;
    const text = this.model.GetLimitedDownTime() > 0 ? "c344" : "c345";
    this._animNode!.child("WarningTxt", UiObject).text =
      left > 0 ? format(CLanguage.GetText(text), TimeUtil.GetDownTime(left)) : CLanguage.GetText("c346");
  }
}
