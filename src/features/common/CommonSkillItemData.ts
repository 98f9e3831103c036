import { CFG, CfgHelp, glog } from "../../base";
import { MoneyType } from "../../shared/money";
import { type CommanderSkillRow, SkillType } from "../../shared/tables/commanderSkills";
import type { SkillRow } from "../../shared/tables/skills";
import { format } from "../../shared/text";
import { CommanderModel } from "../commander/CommanderModel";
import { GetItemData } from "../goods/awards";
import { GetItemNameOrQua, NameOrQuaType } from "../goods/itemNames";
import { HeroSkillItemData } from "../hero/skills/HeroSkillItemData";
import { ToyModel } from "../toy/ToyModel";
import { CommonData } from "./CommonItemData";

export enum SkillState {
  State_UnActiv = 0,
  /** The skill's conditions hold. */
  State_CanActiv = 1,
  State_Actived = 2,
  /** In a battle slot. */
  State_Fighting = 3,
}

/** Colour of a skill's name, by its quality. */
export const SkillQualityColor: Readonly<Record<number, string | undefined>> = {
  1: "#6de4a5",
  2: "#3bfffd",
  3: "#ff6cfd",
  6: "#ffff54",
};

/** What fills the text of a condition, by its type. */
const conditionTexts: Readonly<Record<number, ((condition: readonly number[]) => unknown[]) | undefined>> = {
  1: ([, chapter]) => [chapter],
  2: ([, level]) => [level],
  41: ([, count]) => [count],
  42: ([, quality = 0, count]) => [count, CFG.heroGlobalConfig.heroColor[quality]],
  43: ([, level, count]) => [count, level],
  44: ([, toy = 0]) => [
    GetItemNameOrQua(GetItemData({ type: MoneyType.AWARD_TOY_FRAG, id: toy, count: 0 }), NameOrQuaType.name),
  ],
};

/** A skill of the commander, or of a set of toys. */
export class CommonSkillItemData extends CommonData {
  skillType = SkillType.CommanderSkill;
  heroSkillData: HeroSkillItemData;
  /** Marks the slots that the skill would fill. */
  showEff = false;
  private _state = SkillState.State_UnActiv;

  constructor(id: number) {
    super(id);
    this.heroSkillData = new HeroSkillItemData(id);
  }

  /** A skill that could be activated once stays so. */
  get state(): SkillState {
    if (this._state === SkillState.State_UnActiv && this.IsSkillCanActive())
      this._state = SkillState.State_CanActiv;
    return this._state;
  }

  /** A skill in a slot only leaves it by a change of the slots. */
  SetState(state: SkillState, battle = false): void {
    if (this._state !== SkillState.State_Fighting || battle) this._state = state;
  }

  GetSkillCnf(): SkillRow | undefined {
    const row = CfgHelp.GetBuffConfig()[this.id];
    if (!row) glog.Error("缺少技能id", this.id);
    return row;
  }

  GetCurCnf(): CommanderSkillRow | undefined {
    const row = CFG.commanderSkillConfig[this.skillType][this.id];
    if (!row) glog.Error("Z-指挥官.xlsx - 指挥官技能配置缺少技能", this.id);
    return row;
  }

  /** Which of its conditions hold. */
  GetTaskUnlockArray(): boolean[] {
    return CommanderModel.Ins.IsUnlock(this.GetCurCnf()?.unlockCond);
  }

  IsSkillCanActive(): boolean {
    return this.GetTaskUnlockArray().every(Boolean);
  }

  IsSkillUnlock(): boolean {
    return this._state >= SkillState.State_Actived;
  }

  GetTaskNum(): number {
    return this.GetTaskUnlockArray().filter(Boolean).length;
  }

  CanUpStar(): boolean {
    return (
      this.skillType === SkillType.ToySkill && this.stars !== 0 && ToyModel.Ins.GetToySkillState(this.id) > 0
    );
  }

  GetToySkillCnfWithStar(): SkillRow | undefined {
    return this.stars === 0 ? this.GetSkillCnf() : CfgHelp.GetBuffConfig()[this.GetCurSkillIds() ?? 0];
  }

  /** The skill that fights for the present star. */
  GetCurSkillIds(): number | undefined {
    return ToyModel.Ins.toySkillStarConsDic[this.id]?.[this.stars]?.starUpSkillId;
  }

  GetLockDescArray(): string[] {
    return (this.GetCurCnf()?.unlockCond ?? []).flatMap((condition) => {
      const type = condition[0] ?? 0;
      const values = conditionTexts[type]?.(condition);
      return values ? [format(CFG.skillDescConfig?.[type]?.desc ?? "", ...(values as string[]))] : [];
    });
  }
}
