import type { UiComponent } from "../../engine";
import { LoopItemBase } from "../../ui";
import type { ItemIconData } from "../goods/ItemIconData";
import { ItemIconExtends, ItemIconExtendsType } from "./ItemIconExtends";

/** A row that is a card with an icon and its count. */
export class ItemIconLoopExtends extends LoopItemBase<ItemIconData> {
  private readonly icon = new ItemIconExtends();

  override Init(com: UiComponent): void {
    super.Init(com);
    this.icon.InitItem(com);
  }

  override RefreshDataInfo(index: number, data: ItemIconData): void {
    super.RefreshDataInfo(index, data);
    this.icon.SetItemData(data, ItemIconExtendsType.HideAll);
  }

  GetItemIcon(): ItemIconExtends {
    return this.icon;
  }
}
