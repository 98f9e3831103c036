import { UiLoader, UiText } from "../../../engine";
import { GetImageUrl, LoopItemBase } from "../../../ui";
import type { HeroPropertyItemData } from "../HeroInfoModel";

/** An attribute of a hero, with what the next level adds. */
export class HeroPropertyItem extends LoopItemBase<HeroPropertyItemData> {
  override RefreshDataInfo(index: number, data: HeroPropertyItemData): void {
    super.RefreshDataInfo(index, data);
    this.com.child("IconImg", UiLoader).url = GetImageUrl(data.icon) ?? "";
    this.com.child("NameTxt", UiText).text = data.name;
    this.com.child("NumTxt", UiText).text = data.numTex;
    this.com.child("AddTxt", UiText).text = data.addNum;
  }
}
