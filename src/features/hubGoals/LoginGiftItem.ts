import { type UiComponent, UiList } from "../../engine";
import { AwardState } from "../../shared/awardState";
import type { AwardRecord } from "../../shared/tables";
import { CommonBtn, CommonBtnBg, type LoopList } from "../../ui";
import { ShowAwards } from "../common/awardList";
import { type Goal, GoalItem } from "../common/GoalItem";
import { ItemIconLoop } from "../common/ItemIconLoop";
import type { ItemIconData } from "../goods/ItemIconData";

export interface LoginGift extends Goal {
  isFreeClaimed: boolean;
  /** For who has the pack. */
  extra: AwardRecord;
  extraState: AwardState;
}

/** A day, with an award more for who has the pack. */
export class LoginGiftItem extends GoalItem<LoginGift> {
  private extras!: LoopList<ItemIconData>;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.extras = this.MakeList(com.child("RechargeAward", UiList), ItemIconLoop);
  }

  override RefreshDataInfo(index: number, gift: LoginGift): void {
    super.RefreshDataInfo(index, gift);
    ShowAwards(this.awards, gift.awards, gift.isFreeClaimed ? AwardState.Claimed : AwardState.Open);
    ShowAwards(this.extras, [gift.extra], gift.extraState);
    // This way is one that costs money.
    if (gift.go) CommonBtn.SetBtn(this.getBtn, CommonBtnBg.miniY);
  }
}
