import { type UiComponent, UiLoader, UiObject } from "../../engine";
import { AwardState } from "../../shared/awardState";
import { effectNumbers } from "../../shared/effectNumbers";
import type { SignInTotalRow } from "../../shared/tables/signIn";
import { GetImageUrl, LoopItemBase, UIMgr } from "../../ui";
import { ChestOpening } from "../common/ChestOpening";
import { GetItemDatas } from "../goods/awards";
import { ItemClickType, ItemDataType } from "../goods/ItemIconData";
import { DayilySignInModel } from "./DayilySignInModel";

/** A chest for so many signed days. */
export class DailyRewardItem extends LoopItemBase<SignInTotalRow> {
  private readonly opening = new ChestOpening();
  private gift!: SignInTotalRow;

  override Init(com: UiComponent): void {
    super.Init(com);
    com.onClick(this, this.Tap);
  }

  private get state(): AwardState {
    const model = DayilySignInModel.Ins;
    if (model.GetRewardItemStatus(this.index)) return AwardState.Claimed;
    return this.gift.day <= model.GetRewardDayNums() ? AwardState.Claimable : AwardState.Open;
  }

  override RefreshDataInfo(index: number, gift: SignInTotalRow): void {
    super.RefreshDataInfo(index, gift);
    this.opening.End();
    this.gift = gift;
    const { state } = this;
    const image = state === AwardState.Claimed ? "zi05" : "zi04";
    this.com.child("Chest", UiLoader).url = GetImageUrl(`common_img_zhandou_baoxiang_${image}`) ?? "";
    this.com.child("RedNode", UiObject).visible = state === AwardState.Claimable;
    this.com.child("DayTxt", UiObject).text = `${gift.day}`;
  }

  private Tap(): void {
    if (this.opening.isOn) return;
    if (this.state === AwardState.Claimable) this.Open();
    else this.Preview();
  }

  private Preview(): void {
    const awards = GetItemDatas(this.gift.awards, ItemDataType.onLine, true, ItemClickType.NoClick);
    const caption = this.com.child("DayTxt", UiObject);
    const place = caption.localToGlobal(caption.width / 2, -(this.com.height * 2) / 3);
    UIMgr.Instance.OpenWin("AwardsTipsViewMin", [awards, place]);
  }

  /** The chest springs open first, then it is claimed. */
  private Open(): void {
    const { day } = this.gift;
    const chest = this.com.child("Chest", UiObject);
    chest.visible = false;
    const opened = () => {
      chest.visible = true;
      DayilySignInModel.Ins.GetDailyAward(day);
    };
    this.opening.Play(this.com.child("EffectParentOpen", UiObject), opened, effectNumbers.signInChestOpens);
  }

  override OnReleaseUI(): void {
    this.opening.End();
  }
}
