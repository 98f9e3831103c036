import { type UiComponent, UiLoader, UiText } from "../../engine";
import { IconName } from "../../shared/icons";
import { format } from "../../shared/text";
import { GetImageUrl, LoopItemBase } from "../../ui";
import type { EquipSkillItemData } from "./EquipModel";

/** One thing that a piece can do, or will be able to. */
export class EquipSkillItem extends LoopItemBase<EquipSkillItemData> {
  private icon!: UiLoader;
  private text!: UiText;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.icon = com.child("Icon", UiLoader);
    this.text = com.child("Txt", UiText);
  }

  override RefreshDataInfo(index: number, data: EquipSkillItemData): void {
    super.RefreshDataInfo(index, data);
    const { isUnlock, quality, desTxt } = data;
    const name = isUnlock ? IconName.equip_skillUnlock : IconName.equip_skillLock;
    this.icon.url = GetImageUrl(format(name, quality)) ?? "";
    this.text.text = desTxt;
    this.text.alpha = isUnlock ? 1 : 0.75;
  }
}
