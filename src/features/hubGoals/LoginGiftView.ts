import { CLanguage, GameEvent } from "../../base";
import { UiComponent, UiObject } from "../../engine";
import { AwardState } from "../../shared/awardState";
import type { LoginGiftRow } from "../../shared/tables/hubEvents";
import { format } from "../../shared/text";
import { CommonBtn } from "../../ui";
import { ActivityListPage } from "../activity/ActivityListPage";
import type { ActivityRow } from "../activity/ActivityRowsModel";
import { GetPriceValue } from "../common/MoneyHelp";
import { GSdk } from "../platform/GSdk";
import { type LoginGift, LoginGiftItem } from "./LoginGiftItem";
import { DayState, LoginGiftModel } from "./LoginGiftModel";

/** A row for each day on which the player comes, and below them the pack that adds to each. */
export class LoginGiftView extends ActivityListPage<LoginGift> {
  protected readonly itemClass = LoginGiftItem;
  protected readonly news = GameEvent.Event_LoginGift_RefList;
  private pack!: UiComponent;

  override InitCell(): void {
    this.pack = this._node!.child("TipsNode", UiComponent);
    this.pack.child("BuyBtn", UiObject).onClick(this, this.BuyPack);
    super.InitCell();
  }

  protected override ShowActivity(): void {
    super.ShowActivity();
    const button = this.pack.child("BuyBtn", UiComponent);
    const isBought = LoginGiftModel.Ins.IsBought(this.actId);
    CommonBtn.SetBtn(button, "", isBought ? CLanguage.GetText("c126") : this.price);
    CommonBtn.SetBtnState(button, !isBought);
  }

  private get price(): string {
    const price = GetPriceValue(LoginGiftModel.Ins.GetChargeId(this.actId) ?? 0);
    return format(CLanguage.GetText("c204"), price);
  }

  protected override GetRows(): LoginGift[] {
    return LoginGiftModel.Ins.GetActData(this.actId).map((day) => this.ToGift(day));
  }

  private ToGift(day: ActivityRow<LoginGiftRow>): LoginGift {
    const { id, count, desc, freeAwards, exAwards } = day.con;
    const model = LoginGiftModel.Ins;
    const state = model.GetAwardState(this.actId, day);
    const isBought = model.IsBought(this.actId);
    const isHalf = state === DayState.HalfClaimed;
    return {
      name: format(desc, count),
      awards: freeAwards,
      isFreeClaimed: isHalf || state === DayState.Claimed,
      extra: exAwards,
      extraState: isBought ? states[state] : AwardState.Locked,
      state: isHalf && !isBought ? AwardState.Open : states[state],
      progress: state === DayState.Open ? [model.GetInfo(this.actId)?.day ?? 0, count] : undefined,
      claim: () => {
        if (this.CheckOnGoing()) model.CLoginWelfareAward(this.actId, id);
      },
      go: isHalf ? () => this.BuyPack() : undefined,
      goText: this.price,
    };
  }

  private BuyPack(): void {
    const chargeId = LoginGiftModel.Ins.GetChargeId(this.actId);
    if (this.CheckOnGoing() && chargeId) GSdk.GSDKPay(chargeId);
  }
}

const states: Readonly<Record<DayState, AwardState>> = {
  [DayState.Claimable]: AwardState.Claimable,
  [DayState.HalfClaimed]: AwardState.Claimable,
  [DayState.Claimed]: AwardState.Claimed,
  [DayState.Open]: AwardState.Open,
};
