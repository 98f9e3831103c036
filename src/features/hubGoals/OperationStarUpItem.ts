import { type UiComponent, UiList, UiObject } from "../../engine";
import { AwardState } from "../../shared/awardState";
import { CommonBtn, type LoopList } from "../../ui";
import { type Award, AwardItem, type StepAwards } from "../common/LadderItem";
import { type Offer, OfferItem } from "../shop/OfferItem";

export interface StarOffer extends Offer {
  isReached: boolean;
  /** What the star itself brings. */
  free?: StepAwards;
}

/** A star to be reached, with its award, and the pack that it offers. */
export class OperationStarUpItem extends OfferItem<StarOffer> {
  private free!: LoopList<Award>;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.free = this.MakeList(com.child("FreeAward", UiList), AwardItem);
  }

  override RefreshDataInfo(index: number, offer: StarOffer): void {
    super.RefreshDataInfo(index, offer);
    const { isReached, isSoldOut, free } = offer;
    this.com.child("StartBg", UiObject).visible = !isReached;
    this.com.child("prgImg", UiObject).visible = isReached;
    this.free.SetData(free ? free.awards.map((award) => ({ ...free, award })) : []);
    this.free.RefreshVirtualList();
    const isDone = isSoldOut && free?.state !== AwardState.Open;
    this.com.child("DoneBg", UiObject).visible = isDone;
    // A tap says why it cannot be bought yet.
    if (!isSoldOut) CommonBtn.SetBtnState(this.buyBtn, isReached, true);
  }
}
