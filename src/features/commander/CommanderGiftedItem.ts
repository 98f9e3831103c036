import { CLanguage, Language } from "../../base";
import { type UiComponent, UiLoader, UiObject } from "../../engine";
import { format } from "../../shared/text";
import { GetImageUrl, GetSkillIconImage, LoopItemBase, UIMgr } from "../../ui";
import type { GiftedDefine } from "./CommanderModel";

/** Between the icon and the tip above it. */
const gap = 8;

/** A natural skill of a commander: grey until he is there and far enough. */
export class CommanderGiftedItem extends LoopItemBase<GiftedDefine> {
  private data!: GiftedDefine;

  override Init(com: UiComponent): void {
    super.Init(com);
    com.onClick(this, this.Tell);
  }

  private get isUnlocked(): boolean {
    return this.data.isGray && this.data.commData.isActive;
  }

  override RefreshDataInfo(index: number, data: GiftedDefine): void {
    super.RefreshDataInfo(index, data);
    this.data = data;
    const { isUnlocked } = this;
    const icon = this.com.child("Icon", UiLoader);
    const ground = this.com.child("Bg", UiLoader);
    icon.url = GetSkillIconImage(data.config.icon);
    icon.greyed = !isUnlocked;
    ground.url = GetImageUrl(`common_img_jinengQua_${isUnlocked ? data.config.color : 0}`) ?? "";
    for (const part of [icon, ground]) part.alpha = isUnlocked ? 1 : 0.5;
    const level = this.com.child("LevelTxt", UiObject);
    level.text = data.level + Language.GetStr("l188");
    level.visible = !isUnlocked;
  }

  private Tell(): void {
    const { config, level } = this.data;
    const point = this.com.localToGlobal(this.com.width / 2, -gap);
    if (this.isUnlocked) UIMgr.Instance.OpenWin("ItemTipsWin", [point, config.desc, config.name ?? ""]);
    else {
      const title = format(CLanguage.GetText("c111"), level);
      UIMgr.Instance.OpenWin("ItemTipsWin", [point, config.desc, title, "#ED4242"]);
    }
  }
}
