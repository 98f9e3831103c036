/*
 * Shows one skill slot of a hero in one of three looks: locked, open but empty, or filled.
 * RefreshDataInfo works the look out from the hero's level, start conditions and chosen skills,
 * and binds the clicks for that hero and slot. Init must run first, because it supplies the
 * component whose children are switched.
 */
import { Language } from "../../../base";
import { UiComponent, UiObject, UiText } from "../../../engine";
import { format } from "../../../shared/text";
import { AddNotify_C, UIMgr } from "../../../ui";
import type { HeroData } from "../HeroData";
import { HeroSkillItem } from "./HeroSkillItem";
import { HeroSkillItemData } from "./HeroSkillItemData";

/** A place for a skill that the hero is proud of: it is only shown. */
export class SkillBattleItem {
  private readonly skill = new HeroSkillItem();
  private com!: UiComponent;

  Init(com: UiComponent): void {
    this.com = com;
    this.skill.Init(com.child("SkillItem", UiComponent));
  }

  RefreshDataInfo(slot: number, hero: HeroData): void {
    // A slot without a condition gets infinity, so no level opens it.
    const opensAt = hero.heroCon.startSkillCond[slot] ?? Number.POSITIVE_INFINITY;
    const chosen = hero.battleSkills[slot] ?? 0;
    const isOpen = hero.level >= opensAt;
    const lock = format(Language.GetStr("l16"), opensAt);
    const show = (name: string, shown: boolean) => {
      this.com.child(name, UiObject).visible = shown;
    };
    // One of the three shows at a time. With opensAt 30, level 20 and no skill it is LockNode; at
    // level 30 it is BattleBtn.
    show("LockNode", chosen === 0 && !isOpen);
    show("BattleBtn", chosen === 0 && isOpen);
    show("SkillItem", chosen !== 0);
    this.com.child("LockNode", UiComponent).child("Locktxt", UiText).text = lock;
    if (chosen !== 0) this.skill.RefreshDataInfo(slot, new HeroSkillItemData(chosen));
    // Who has fallen in level keeps the skill, and chooses another one later.
    const choose = () =>
      isOpen ? UIMgr.Instance.OpenWin("HeroSelectSkillWin", [hero, slot]) : AddNotify_C(lock);
    this.com.child("BattleBtn", UiObject).onClick(this, choose);
    this.skill.SetClickFun(choose);
  }

  Dispose(): void {
    this.skill.dispose();
  }
}
