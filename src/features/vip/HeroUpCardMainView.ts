/*
 * Turns the nodes Weekly and Monthly into two cells of the same class; the card type passed to
 * each decides which config and server state it shows.
 */
import { UiComponent } from "../../engine";
import { BaseView } from "../../ui";
import { HeroUpCardItem } from "./HeroUpCardItem";
import { HeroUpCardType } from "./HeroUpCardModel";

/** The privilege cards. */
export class HeroUpCardMainView extends BaseView {
  override InitCell(): void {
    const node = this._node!;
    this.MakeCell(HeroUpCardItem, node.child("Weekly", UiComponent), node, HeroUpCardType.Weekly);
    this.MakeCell(HeroUpCardItem, node.child("Monthly", UiComponent), node, HeroUpCardType.Monthly);
  }
}
