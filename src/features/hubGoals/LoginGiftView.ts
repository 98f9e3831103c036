import { CLanguage, GameEvent } from "../../base";
import { UiComponent, UiObject } from "../../engine";
import { AwardState } from "../../shared/awardState";
import { format } from "../../shared/text";
import { CommonBtn } from "../../ui";
import { GetPriceValue } from "../common/MoneyHelp";
import { GSdk } from "../platform/GSdk";
import { GoalsPage } from "./GoalsPage";
import { DayState, type LoginGiftData, type LoginGiftItemData } from "./LoginGiftData";
import { type LoginGift, LoginGiftItem } from "./LoginGiftItem";
import { LoginGiftModel } from "./LoginGiftModel";

/** A row for each day on which the player comes, and below them the pack that adds to each. */
export class LoginGiftView extends GoalsPage<LoginGiftItemData, LoginGift> {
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
    const isBought = this.event?.rechargeState === true;
    CommonBtn.SetBtn(button, "", isBought ? CLanguage.GetText("c126") : this.price);
    CommonBtn.SetBtnState(button, !isBought);
  }

  private get price(): string {
    const price = GetPriceValue(LoginGiftModel.Ins.GetChargeId(this.actId));
    return format(CLanguage.GetText("c204"), price);
  }

  protected GetDatas(): readonly LoginGiftItemData[] {
    return this.event?.awardDatas ?? [];
  }

  private get event(): LoginGiftData | undefined {
    return LoginGiftModel.Ins.GetActData(this.actId);
  }

  protected ToRow(gift: LoginGiftItemData): LoginGift {
    const { id, count, desc, freeAwards, exAwards } = gift.con;
    const { day = 0, rechargeState: isBought = false } = this.event ?? {};
    const state = gift.GetAwardState();
    const isHalf = state === DayState.HalfClaimed;
    return {
      id,
      name: format(desc, count),
      awards: freeAwards,
      isFreeClaimed: isHalf || state === DayState.Claimed,
      extra: exAwards,
      extraState: isBought ? states[state] : AwardState.Locked,
      state: isHalf && !isBought ? AwardState.Open : states[state],
      progress: state === DayState.Open ? [day, count] : undefined,
      claim: () => {
        if (this.CheckOnGoing()) LoginGiftModel.Ins.CLoginWelfareAward(this.actId, id);
      },
      isHalf,
      go: isHalf ? () => this.BuyPack() : undefined,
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
