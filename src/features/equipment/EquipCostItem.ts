import type { UiComponent } from "../../engine";
import { ItemNumItem } from "../common/ItemNumItem";
import { ClickItemFunc } from "../common/itemTips";

/** What the next level takes. A tap tells in a bubble what it is. */
export class EquipCostItem extends ItemNumItem {
  override Init(com: UiComponent): void {
    super.Init(com);
    const { itemIcon } = this;
    itemIcon.SetClickFun(() => ClickItemFunc(itemIcon.itemIns, itemIcon.itemIconData!));
  }
}
