import { Language } from "../../base";
import { UiComponent, UiLoader, UiObject, UiText } from "../../engine";
import { MoneyType } from "../../shared/money";
import { GetImageUrl } from "../../ui";
import type { ItemIconData } from "../goods/ItemIconData";
import { type HeroData, HeroState } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";
import { ItemIcon } from "./ItemIcon";

/** What is left out around the icon. */
export enum ItemIconExtendsType {
  HideNull = 0,
  HideTopCount = 1,
  HideProgressBar = 2,
  HideAll = 3,
}

const shown: Record<ItemIconExtendsType, readonly string[]> = {
  [ItemIconExtendsType.HideNull]: ["BarTxt", "TypeIcon", "ProgressBar", "TopCount", "TagImg"],
  [ItemIconExtendsType.HideTopCount]: ["BarTxt", "TypeIcon", "ProgressBar", "TagImg"],
  [ItemIconExtendsType.HideProgressBar]: ["TypeIcon", "TopCount"],
  [ItemIconExtendsType.HideAll]: [],
};

/** An icon on a card: its count stands below, and heroes tell how far their fragments go. */
export class ItemIconExtends {
  private readonly icon = ItemIcon.Create();
  private item: UiComponent = null!;

  InitItem(item: UiComponent): void {
    this.item = item;
    this.icon.InitItem(item.child("ItemIcon", UiComponent));
  }

  SetItemData(record: ItemIconData, type: ItemIconExtendsType): void {
    record.isShowCount = false;
    this.icon.SetItemData(record);
    for (const name of shown[ItemIconExtendsType.HideNull]) this.show(name, shown[type].includes(name));
    this.SetWhenHero(record);
    this.item.child("BomCount", UiText).text = `X${record.count ?? 0}`;
  }

  SetWhenHero({ moneyType, childId = 0 }: ItemIconData): void {
    const hero = moneyType === MoneyType.AWARD_HERO ? HeroModel.Ins.GetHeroData(childId) : undefined;
    if (!hero) return;
    this.show("TopCount", false);
    this.show("ProgressBar", false);
    this.show("TagImg", hero.state === HeroState.Lock_1);
    this.item.child("BarTxt", UiText).text = fragments(hero);
  }

  /** By the number of its picture. */
  SetBg(type: number): void {
    this.item.child("Bg", UiLoader).url = GetImageUrl(`sczl_img_itemBg_${type}`) ?? "";
  }

  private show(name: string, visible: boolean): void {
    this.item.child(name, UiObject).visible = visible;
  }
}

/** What there is and what the next step needs. */
function fragments(hero: HeroData): string {
  if (hero.state === HeroState.Lock_1) return Language.GetStr("l95");
  const isOwned = hero.state === HeroState.Lock_4;
  const need = isOwned ? hero.GetUpLevelConsume()[1]?.count : hero.heroCon.actConsume?.count;
  return need ? `${hero.GetCurFragCout()}/${need}` : "max";
}
