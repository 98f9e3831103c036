import { GameEvent } from "../../base";
import { UiComponent, UiLoader, UiObject } from "../../engine";
import type { AwardRecord } from "../../shared/tables";
import { CellNode } from "../../ui";
import { GetItemData } from "../goods/awards";
import { GetItemIconUrl } from "./itemImages";
import { ClickItemFunc } from "./itemTips";
import { GetHbCount, NumTOKMA } from "./MoneyHelp";

type Goods = Pick<AwardRecord, "type" | "id">;

/** What the player has of the goods that a page takes, over a `BalanceBar` of the layout. */
export class Balances extends CellNode {
  private goods: readonly Goods[] = [];

  Show(...goods: Goods[]): void {
    this.goods = goods;
    this.AddEvent(GameEvent.Event_Update_Money, this, this.UpdateView);
    this.AddEvent(GameEvent.Event_Bag_Update, this, this.UpdateView);
    this.UpdateView();
  }

  override UpdateView(): void {
    for (const [index, { type, id }] of this.goods.entries()) {
      const record = GetItemData({ type, id, count: 1 });
      const chip = this._cellRoot.child(`Item${index + 1}`, UiComponent).child("BatchingNode", UiComponent);
      chip.child("Icon", UiLoader).url = GetItemIconUrl(record) ?? "";
      chip.child("Count", UiObject).text = NumTOKMA(GetHbCount(type, id) ?? 0);
      chip.child("PlusImg", UiObject).visible = false;
      chip.child("ClickBtn", UiObject).onClick(this, () => ClickItemFunc(chip, record));
    }
  }
}
