import type { UiComponent } from "../../engine";
import { LoopItemBase } from "../../ui";
import type { ItemIconData } from "../goods/ItemIconData";
import { ItemIcon } from "./ItemIcon";

/** A row that is an icon. Rows that hold one among other things bind it to that child. */
export class ItemIconLoop extends LoopItemBase<ItemIconData> {
  readonly itemIcon = ItemIcon.Create();

  override Init(com: UiComponent): void {
    super.Init(com);
    this.itemIcon.InitItem(com);
  }

  /** An empty place in the data leaves the row as it was. */
  override RefreshDataInfo(index: number, data: ItemIconData): void {
    super.RefreshDataInfo(index, data);
    if (data) this.itemIcon.SetItemData(data);
  }
}
