import { Language } from "../../base";
import { UiButton, type UiComponent } from "../../engine";
import { CommonBtn } from "../../ui";
import { LadderItem, type Step } from "../common/LadderItem";
import { CheckConsume, ShowBuyBox } from "../common/MoneyHelp";
import { BuyType } from "../shop/BuyData";
import { GetPriceIcon } from "../shop/price";
import { type GatePassData, PassColumn } from "./GatePassData";
import { GatePassModel } from "./GatePassModel";

export interface PassStep extends Step {
  pass: GatePassData;
  level: number;
}

/** A level with its awards in both columns. */
export function toStep(pass: GatePassData, level: number): PassStep {
  const column = (column: PassColumn) => ({
    awards: (column === PassColumn.Free ? pass.con.awards : pass.con.exAwards)[level] ?? [],
    state: pass.GetAwardState(level, column),
    claim:
      pass.GetFirstAwardState(column) === level
        ? () => GatePassModel.Ins.CPassportAward(pass.actId, level, column)
        : undefined,
  });
  return {
    pass,
    level,
    name: `${level}`,
    isReached: level <= pass.level,
    isCurrent: level === pass.level,
    columns: [column(PassColumn.Free), column(PassColumn.Pass)],
  };
}

/** A level of the pass; the next one can be bought. */
export class GatePassListItem extends LadderItem<PassStep> {
  private step!: PassStep;
  private unlockBtn!: UiButton;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.unlockBtn = com.child("UnlockBtn", UiButton);
    this.unlockBtn.onClick(this, this.UnlockBtnClick);
  }

  override RefreshDataInfo(index: number, step: PassStep): void {
    super.RefreshDataInfo(index, step);
    this.step = step;
    const price = step.pass.con.unlockConsume[step.level];
    this.unlockBtn.visible = step.isCurrent && !step.pass.GetMaxLevel() && price !== undefined;
    if (price) CommonBtn.SetBtn(this.unlockBtn, "", `${price.count}`, GetPriceIcon(price));
  }

  private UnlockBtnClick(): void {
    const { pass, level } = this.step;
    const price = pass.con.unlockConsume[level];
    const buy = () => {
      const canPay = CheckConsume(price, true);
      if (canPay) GatePassModel.Ins.CPassportLevel(pass.actId);
      return canPay;
    };
    ShowBuyBox(BuyType.MinBuy, Language.GetStr("l69"), null, price, buy, Language.GetStr("l60"));
  }
}
