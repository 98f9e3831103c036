import { UiComponent } from "../../engine";
import { LoopItemBase } from "../../ui";
import { ItemIcon } from "./ItemIcon";

/** A row that shows an icon, its child "ItemIcon", among other things. */
export class IconRow<Row> extends LoopItemBase<Row> {
  protected readonly icon = ItemIcon.Create();

  override Init(com: UiComponent): void {
    super.Init(com);
    this.icon.InitItem(com.child("ItemIcon", UiComponent));
  }
}
