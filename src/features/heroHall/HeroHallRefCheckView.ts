/*
 * Shows how long a place still rests and offers to end or shorten that with diamonds or an ad.
 * InitCell writes the fixed text and calls UpdateView, which refreshes time, ad and price and
 * restarts the loop; the loop then runs ShowTime alone. Clicks only send a request, and the hall's
 * update event brings the result back. The window closes itself once no time is left.
 */
import { CFG, CLanguage, GameEvent, TimeMgr, TimeUtil } from "../../base";
import { UiComponent, UiLoader, UiObject, UiText } from "../../engine";
import { HallClear } from "../../shared/tables/spring";
import { format } from "../../shared/text";
import { CommonBtn, TcBaseView } from "../../ui";
import { GetPriceIcon } from "../shop/price";
import { HallState, type HeroHallGridData } from "./HeroHallGridData";
import { HeroHallModel } from "./HeroHallModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    HeroHallRefCheckView: HeroHallGridData;
  }
}

const tick = 100;
/** Seconds; for less nobody has to pay. */
const least = 1;
/** Style of a time that is told roughly. */
const roughly = 6;

/** A place rests. Diamonds or an ad wake it. */
export class HeroHallRefCheckView extends TcBaseView {
  private place!: HeroHallGridData;
  /** Parts of the rest that are left: each has its price. */
  private steps = 1;

  private get settings() {
    return CFG.heroTrainingGlobalConfig;
  }

  private get left(): number {
    // Worked out at each reading, so it shrinks by itself and can fall below 0.
    return this.place.cdEndTime - TimeUtil.GetServerTime();
  }

  override OnInitData(): void {
    this.place = this.GetViewData<HeroHallGridData>()!;
  }

  override InitCell(): void {
    this.button("AdBtn").child("Txt1", UiObject).text = format(
      CLanguage.GetText("c331"),
      TimeUtil.FormatTime(this.settings.adCd, roughly),
    );
    this.UpdateView();
  }

  override OnBtnClick(): void {
    // The place is read at the click, so the number comes from the one last looked up.
    this.button("DiamondBtn").onClick(this, () => HeroHallModel.Ins.CheroHallCd(this.place.index));
    this.button("AdBtn").onClick(this, () => HeroHallModel.Ins.CheroHallCd(this.place.index, HallClear.Ad));
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_HeroHall_UpdateView, this, this.UpdateView);
  }

  private button(name: string): UiComponent {
    return this._animNode!.child(name, UiComponent);
  }

  UpdateView(): void {
    const wasResting = this.place.state === HallState.State_CD;
    TimeMgr.clearAll(this);
    // InitData makes new place objects, so the place is found again by its number; if it is gone,
    // the old one stays.
    this.place = HeroHallModel.Ins.hallHeroGridDatas[this.place.index - 1] ?? this.place;
    this.ShowTime();
    // ShowTime may just have closed the window, and then no new loop may start.
    if (wasResting && this.left > 0) TimeMgr.loop(tick, this, this.ShowTime);
    this.ShowAd();
    this.ShowPrice();
  }

  /** Without any ads the diamonds stand alone. */
  private ShowAd(): void {
    const { adCount } = this.settings;
    const times = HeroHallModel.Ins.GetAdTimes();
    const ad = this.button("AdBtn");
    ad.visible = adCount > 0;
    // An ad needs both a second of rest and a try that is left.
    CommonBtn.SetBtnState(ad, this.left >= least && times > 0);
    ad.child("Txt2", UiObject).text = `(${times}/${adCount})`;
    // Centres the button: a frame of 600 and a width of 200 give 200. The ad's width is used, so
    // both buttons need the same one.
    if (adCount === 0) this.button("DiamondBtn").x = (this._animNode!.width - ad.width) / 2;
  }

  private ShowPrice(): void {
    const { cdComsume } = this.settings;
    const button = this.button("DiamondBtn");
    button.child("PriceImg", UiLoader).url = GetPriceIcon(cdComsume);
    button.child("Txt2", UiObject).text = `${cdComsume.count * this.steps}`;
    CommonBtn.SetBtnState(button, this.left >= least);
  }

  private ShowTime(): void {
    if (this.left <= 0) {
      // The loop ends before the window closes, so it cannot ask to close again.
      TimeMgr.clearAll(this);
      this.CloseWin();
      return;
    }
    // A part that has begun counts in full: with a minTime of 600, 1201 seconds make 3 parts and
    // 1200 make 2. The price is rewritten only when this number changes.
    const steps = Math.ceil(this.left / this.settings.minTime);
    if (steps !== this.steps) {
      this.steps = steps;
      this.ShowPrice();
    }
    this._animNode!.child("TimeTxt", UiText).text = TimeUtil.GetDownTime(this.left);
  }
}
