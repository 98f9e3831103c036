import { UiComponent, UiText } from "../../engine";
import { LoopItemBase } from "../../ui";
import { ItemIcon } from "./ItemIcon";
import type { ItemNumData } from "./ItemNumData";

/** A row of a cost: what is needed, and how much of it is there. */
export class ItemNumItem extends LoopItemBase<ItemNumData> {
  protected readonly itemIcon = ItemIcon.Create();
  private itemNum!: UiText;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.itemIcon.InitItem(com.child("itemIcon", UiComponent));
    this.itemNum = com.child("itemNum", UiText);
  }

  override RefreshDataInfo(index: number, data: ItemNumData): void {
    super.RefreshDataInfo(index, data);
    this.itemIcon.SetItemData(data.itemIconData);
    this.itemNum.text = data.GetNumStr();
  }
}
