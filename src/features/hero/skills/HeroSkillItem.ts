import { type UiComponent, UiLoader, UiObject, UiText } from "../../../engine";
import { GetSkillIconImage, LoopItemBase } from "../../../ui";
import { GetQualityIconImage } from "../../common/itemImages";
import type { HeroSkillItemData } from "./HeroSkillItemData";

type Click = (com: UiComponent, data: HeroSkillItemData) => void;

/** A skill as an icon: its quality, how far it has come, or what it waits for. */
export class HeroSkillItem extends LoopItemBase<HeroSkillItemData> {
  private data!: HeroSkillItemData;
  private click: Click | null = null;

  override Init(com: UiComponent): void {
    super.Init(com);
    com.child("SkillBtn", UiObject).onClick(this, () => this.click?.(this.com, this.data));
  }

  override RefreshDataInfo(index: number, data: HeroSkillItemData): void {
    super.RefreshDataInfo(index, data);
    this.data = data;
    const { com } = this;
    const { isGrey, curLv } = data;
    const icon = com.child("IconImg", UiLoader);
    const frame = com.child("QualityImg", UiLoader);
    icon.url = GetSkillIconImage(data.getIcon());
    frame.url = GetQualityIconImage(data.getQuality()) ?? "";
    icon.greyed = isGrey;
    frame.greyed = isGrey;
    com.child("ContentTxt", UiText).text = isGrey ? data.bottomStr : "";
    com.child("ContentBg", UiObject).visible = isGrey;
    const level = com.child("LvTxt", UiText);
    level.visible = !isGrey && curLv > 0;
    level.text = `${curLv}`;
    com.child("SelImg", UiObject).visible = data.isSelect;
  }

  SetClickFun(click: Click): void {
    this.click = click;
  }
}
