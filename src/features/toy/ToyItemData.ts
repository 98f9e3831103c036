import { IconName } from "../../shared/icons";
import { MoneyType } from "../../shared/money";
import { SkillCond } from "../../shared/skillConditions";
import type { ToyRow } from "../../shared/tables/toys";
import { format } from "../../shared/text";
import { GetImageUrl } from "../../ui";
import { CardState, CommonItemData } from "../common/CommonItemData";
import { GetHbCount, NumTOKMA } from "../common/MoneyHelp";
import { GetHbConfig, GetHbConfigId } from "../goods/awards";
import { ToyModel } from "./ToyModel";

/** One toy. */
export class ToyItemData extends CommonItemData {
  /** The toy skills that want this toy. */
  readonly relatedSkills: number[];

  constructor(readonly config: ToyRow) {
    super(config.id);
    this.property = config.job;
    this.starsVisible = false;
    this.relatedSkills = Object.values(ToyModel.Ins.toySkillConsDic).flatMap(({ id, unlockCond = [] }) =>
      unlockCond.flatMap(([type, toy]) => (type === SkillCond.Toy && toy === config.id ? [id] : [])),
    );
  }

  private get isLocked(): boolean {
    return this.state === CardState.State_Lock;
  }

  private get held(): number {
    return GetHbCount(MoneyType.AWARD_TOY_FRAG, this.id) ?? 0;
  }

  /** Fragments of the next level; nothing at the top. */
  private get levelCost(): number | undefined {
    return ToyModel.Ins.toyUpConsDic[this.id]?.[this.level]?.comsume?.count;
  }

  /** Fragments of the next step; 0 at the top. */
  GetCurConsumeCount(): number {
    return (this.isLocked ? this.config.actConsume.count : this.levelCost) ?? 0;
  }

  CheckCanUplevel(): boolean {
    return this.levelCost !== undefined && this.held >= this.levelCost;
  }

  override GetRedNums(): number {
    const canPay = this.isLocked ? this.held >= this.config.actConsume.count : this.CheckCanUplevel();
    return canPay ? 1 : 0;
  }

  override IsMax(): boolean {
    return !this.isLocked && this.levelCost === undefined;
  }

  override GetIconUrl(): string {
    const row = GetHbConfig(GetHbConfigId(MoneyType.AWARD_TOY_FRAG, this.id));
    return (row && GetImageUrl(row.icon)) ?? "";
  }

  override GetQualityUrl(): readonly [string, string] {
    const frame = format(IconName.yxpy_img_k, this.config.quality);
    return [GetImageUrl(frame) ?? "", GetImageUrl(`${frame}_02`) ?? ""];
  }

  override GetCountStr(): string {
    return this.IsMax() ? NumTOKMA(this.held) : `${this.held}/${this.GetCurConsumeCount()}`;
  }

  override GetPrgValue(): number {
    return this.count / (this.GetCurConsumeCount() || 1);
  }
}
