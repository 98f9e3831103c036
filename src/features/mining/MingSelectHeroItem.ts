import { UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { SpineAnimMgr } from "../../ui";
import { IconRow } from "../common/IconRow";
import { ItemClickType } from "../goods/ItemIconData";
import type { MingSelectHeroItemData } from "./MiningModel";
import { plus } from "./share";

/** A hero who could dig, with what he adds. */
export class MingSelectHeroItem extends IconRow<MingSelectHeroItemData> {
  private hero!: MingSelectHeroItemData;
  /** Says that he digs faster than who is there. */
  private effect: number | undefined;

  override RefreshDataInfo(index: number, hero: MingSelectHeroItemData): void {
    super.RefreshDataInfo(index, hero);
    this.hero = hero;
    this.com.child("AddTxt", UiObject).text = plus(hero.curWr);
    // A tap chooses the hero.
    hero.itemIconData.itemClickType = ItemClickType.NoClick;
    this.icon.SetItemData(hero.itemIconData);
    const sign = this.com.child("AddNode", UiObject);
    sign.visible = hero.curWr > hero.oldWr;
    if (!sign.visible) return;
    if (this.effect) SpineAnimMgr.Replay(this.effect);
    else this.effect = SpineAnimMgr.PlaySpAnim(effectNumbers.digsFaster, sign.node);
  }

  SetSelect(index: number): void {
    this.hero.itemIconData.isShowSelNode = this.index === index;
    this.icon.SetSelectVisible();
  }

  override OnReleaseUI(): void {
    SpineAnimMgr.RemoveSp(this.effect);
    this.effect = undefined;
  }
}
