import { CFG, CLanguage, Language } from "../../base";
import type { AttrID } from "../../shared/attributes";
import { IconName } from "../../shared/icons";
import type { CommanderLevelRow, CommanderRow } from "../../shared/tables/commanders";
import { format } from "../../shared/text";
import { GetImageUrl } from "../../ui";
import { CommModel } from "../common/CommModel";
import { GetAttrValue } from "../goods/attributes";
import { CommanderModel } from "./CommanderModel";

export enum CommanderState {
  State_No = 0,
  State_Yes = 2,
}

/** Server setting: the player has looked at a commander who is new. */
export const newCommanderKey = (id: number) => `NewCommanderRed${id}` as const;

/** One commander. */
export class CommanderData {
  level = 1;
  /** Gathered in the level. */
  exp = 0;
  activeState = CommanderState.State_No;

  constructor(readonly id: number) {}

  get isActive(): boolean {
    return this.activeState === CommanderState.State_Yes;
  }

  GetCommCons(): CommanderRow {
    return CFG.commanderConfig[this.id];
  }

  private levelRow(level: number): CommanderLevelRow | undefined {
    return CFG.commanderupConfig[this.id]?.[level];
  }

  GetUpCons(): CommanderLevelRow | undefined {
    return this.levelRow(this.level);
  }

  GetNextUpCons(): CommanderLevelRow | undefined {
    return this.levelRow(this.level + 1);
  }

  GetLastUpCons(): CommanderLevelRow | undefined {
    return this.levelRow(this.level - 1);
  }

  CanActive(): boolean {
    return this.canPay(this.id);
  }

  private canPay(activationId?: number): boolean {
    const { haveNum, targetNum } = CommanderModel.Ins.GetItemNum(this, activationId);
    return haveNum >= targetNum;
  }

  /** The next step is a breakthrough. */
  CheckCanUpStar(): boolean {
    return this.level > 1 && this.GetUpCons()?.upMaxLevel !== undefined;
  }

  IsMaxLevel(): boolean {
    return this.GetNextUpCons() === undefined;
  }

  /** Attack of his level, and what he has learned. */
  GetCurAttrNum(): number {
    const learned = this.isActive ? this.GetCommCons().naturalSkill : [];
    return learned.reduce(
      (sum, [level, , attributes]) => (level <= this.level ? sum + firstValue(attributes) : sum),
      this.GetUpCons()?.atkUp ?? 0,
    );
  }

  /** What the next level adds to it. */
  GetNextAttrNum(): number {
    const gain = (this.GetNextUpCons()?.atkUp ?? 0) - (this.GetUpCons()?.atkUp ?? 0);
    const next = this.GetCommCons().naturalSkill.find(([level]) => level === this.level + 1);
    return gain + firstValue(next?.[2]);
  }

  // What his card shows

  GetQuaUrl(): string {
    const { cardLevel } = this.GetCommCons();
    return (cardLevel && GetImageUrl(format(IconName.hero_icon_slevel, cardLevel))) || "";
  }

  GetLvText(): { txt: string; color: string } {
    return this.isActive
      ? { txt: format(Language.GetStr("l1"), this.level), color: "#FFFFFF" }
      : { txt: CLanguage.GetText("c112"), color: "#f92c49" };
  }

  /** 1 while he can be won, has not been looked at, or can rise. */
  GetRedNum(): number {
    if (!this.isActive) return Number(this.CanActive());
    if (this.IsMaxLevel()) return 0;
    return Number(this.isNew || this.canPay());
  }

  get isNew(): boolean {
    return this.isActive && CommModel.Ins.GetSetting(newCommanderKey(this.id)) === undefined;
  }
}

const firstValue = ([first]: readonly (readonly [AttrID, number])[] = []): number =>
  first ? GetAttrValue(...first) : 0;
