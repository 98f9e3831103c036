import { CLanguage } from "../../base";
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
  /** The free awards are claimed, the one for the pack is not. */
  isHalf: boolean;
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
    if (!gift.isHalf) return;
    // Without the pack the rest costs money.
    const isPaid = gift.state === AwardState.Claimable;
    const ground = isPaid ? CommonBtnBg.Green_175_71 : CommonBtnBg.miniY;
    CommonBtn.SetBtn(this.getBtn, ground, CLanguage.GetText("c202"), "", isPaid);
  }
}
