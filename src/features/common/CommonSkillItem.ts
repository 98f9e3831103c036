import { UiComponent, UiList, UiObject } from "../../engine";
import { SkillType } from "../../shared/tables/commanderSkills";
import { LoopItemBase } from "../../ui";
import { HeroSkillItem } from "../hero/skills/HeroSkillItem";
import { showStars } from "../hero/stars";
import { ToyModel } from "../toy/ToyModel";
import { type CommonSkillItemData, SkillState } from "./CommonSkillItemData";

/** The card of a commander's skill, or of a toys' skill with its stars. */
export class CommonSkillItem extends LoopItemBase<CommonSkillItemData> {
  private data!: CommonSkillItemData;
  private readonly skill = new HeroSkillItem();

  override Init(com: UiComponent): void {
    super.Init(com);
    this.skill.Init(com.child("SkillItem", UiComponent));
  }

  override RefreshDataInfo(index: number, data: CommonSkillItemData): void {
    super.RefreshDataInfo(index, data);
    this.data = data;
    this.show("FightNode", data.state === SkillState.State_Fighting);
    this.skill.RefreshDataInfo(index, data.heroSkillData);
    this.show("Lock", data.state < SkillState.State_Actived);
    this.SetStarList();
    this.RefreshRedNode();
  }

  private show(name: string, shown: boolean): void {
    this.com.child(name, UiObject).visible = shown;
  }

  SetStarList(): void {
    const { skillType, stars } = this.data;
    const isShown = skillType === SkillType.ToySkill && this.data.IsSkillUnlock();
    this.show("StarNode", isShown);
    showStars(this.com.child("StarList", UiList), isShown ? stars : 0);
  }

  RefreshRedNode(show?: boolean): void {
    const { state, skillType, id } = this.data;
    const canRise = skillType === SkillType.ToySkill && ToyModel.Ins.GetToySkillState(id) > 0;
    this.show("RedNode", show ?? (state === SkillState.State_CanActiv || canRise));
  }

  SetSelect(selectedIndex: number): void {
    this.show("Selecting", selectedIndex === this.index);
  }

  SetOtherVisible(show: boolean): void {
    this.SetOtherNodeVisible(show);
    this.show("RedNode", show);
  }

  SetOtherNodeVisible(show: boolean): void {
    this.show("Selecting", show);
    this.show("FightNode", show);
  }
}
