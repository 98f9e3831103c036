import { CLanguage, GameEvent } from "../../base";
import { UiList } from "../../engine";
import { StaminaOffer, type StaminaOfferRow } from "../../shared/tables/player";
import { type LoopList, TcBaseView } from "../../ui";
import { IsShieldAd, IsShieldAdAndRecharge } from "../common/unlocks";
import { PhysicalSupplementItem } from "./PhysicalSupplementItem";
import { PhysicalSupplementModel } from "./PhysicalSupplementModel";

/** More stamina: for diamonds, or for a watched ad. */
export class PhysicalSupplementView extends TcBaseView {
  private loop!: LoopList<StaminaOfferRow>;

  override InitCell(): void {
    this.SetTitleTxt(CLanguage.GetText("c27"));
    this.loop = this.MakeList(this._animNode!.child("ItemList", UiList), PhysicalSupplementItem);
    this.RefreshList();
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_PhysicalSupplementRefresh, this, this.RefreshList);
  }

  private RefreshList(): void {
    const offers = PhysicalSupplementModel.Ins.GetPurchaseConfigs();
    const hasAds = !IsShieldAdAndRecharge(1) && !IsShieldAd();
    const shown = hasAds ? [StaminaOffer.Diamonds, StaminaOffer.Ad] : [StaminaOffer.Diamonds];
    this.loop.SetData(shown.map((offer) => offers[offer]));
    this.loop.StartCreate(false);
  }
}
