import { UiText } from "../../engine";
import { LoopItemBase } from "../../ui";
import type { GmCodeItem } from "./GMCodeMgr";

export class GmItem extends LoopItemBase<GmCodeItem> {
  override RefreshDataInfo(index: number, item: GmCodeItem): void {
    super.RefreshDataInfo(index, item);
    this.com.child("CodeName", UiText).text = item.name;
  }
}
