import { Language } from "../../base";
import { UiButton, UiComponent, UiObject } from "../../engine";
import { CellNode } from "../../ui";
import { Pay, ShowPrice } from "../shop/price";
import { type Fund, FundColumn } from "./Fund";

const sold = [FundColumn.Basic, FundColumn.Advanced];

/** The columns that a fund sells, each with its price until it is bought. */
export class FundFooter extends CellNode {
  private products: readonly number[] = [];

  override OnInitUI(): void {
    for (const place of sold.keys())
      this.button(place).onClick(this, () => Pay({ rechargeId: this.products[place] }));
  }

  Show(fund: Fund, products: readonly number[]): void {
    this.products = products;
    for (const [place, column] of sold.entries()) {
      const isBought = fund.GetGearsCharge(column);
      const label = this._cellRoot.child(`ChargeTips${place}`, UiComponent);
      label.visible = isBought;
      label.child("Txt", UiObject).text = Language.GetStr("l52");
      this.button(place).visible = !isBought;
      ShowPrice(this.button(place), { rechargeId: products[place] });
    }
  }

  private button(place: number): UiButton {
    return this._cellRoot.child(`BuyBtn${place}`, UiButton);
  }
}
