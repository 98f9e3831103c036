/*
 * Shows the packs that `PeriodicGiftModel` holds for one event and hands purchases back to that
 * model. `GetDatas` serves as the sorted source of the page and also gives the count that decides
 * whether the picture is seen.
 */
import { GameEvent, Language } from "../../base";
import { UiObject } from "../../engine";
import { format } from "../../shared/text";
import type { Offer } from "../shop/OfferItem";
import { PacksView } from "./PacksView";
import { type PeriodicGiftData, PeriodicGiftModel } from "./PeriodicGiftModel";

const fewPacks = 3;

/** A shelf that fills up again by itself. */
export class PeriodicGiftView extends PacksView<PeriodicGiftData> {
  protected readonly news = GameEvent.Event_PeriodicGift_InfoUpdate;

  /** What can still be had stands above. */
  protected GetDatas(): readonly PeriodicGiftData[] {
    // The spread makes a new array, so sorting leaves the model's map alone. A pack on sale
    // against a sold-out one gives 0 - 1 = -1 and comes first; `order` settles ties.
    const packs = [...(PeriodicGiftModel.Ins.typeGIdGiftDic.get(this.actId)?.values() ?? [])];
    return packs.sort((a, b) => Number(a.isSoldOut) - Number(b.isSoldOut) || a.config.order - b.config.order);
  }

  /** Few packs leave room for a picture. */
  protected override ShowActivity(): void {
    super.ShowActivity();
    this._node!.child("WayNode", UiObject).visible = this.GetDatas().length <= fewPacks;
  }

  protected ToRow({ config, buyTime, isSoldOut }: PeriodicGiftData): Offer {
    // The limit text gets what is left: a `BuyCount` of 3 with 1 bought gives 2.
    const offer = this.ToOffer(config, isSoldOut, format(Language.GetStr("l19"), config.BuyCount - buyTime));
    const buy = () => {
      if (this.CheckOnGoing()) PeriodicGiftModel.Ins.BuyGift(this.actId, config);
    };
    // `buy` stands after the spread so that it replaces the one from `ToOffer`, which would go
    // through `PacksView.Buy`.
    return { ...offer, buy };
  }
}
