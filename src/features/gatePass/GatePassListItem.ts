import { Language } from "../../base";
import { UiButton, type UiComponent, UiObject } from "../../engine";
import { AwardState } from "../../shared/awardState";
import type { AwardRecord } from "../../shared/tables";
import { PassColumn } from "../../shared/tables/gatePass";
import { format } from "../../shared/text";
import { CommonBtn, UIMgr } from "../../ui";
import { LadderItem, type Step } from "../common/LadderItem";
import { CheckConsume, ShowBuyBox } from "../common/MoneyHelp";
import { BuyType } from "../shop/BuyData";
import { GetPriceIcon } from "../shop/price";
import type { GatePassActivityData } from "./GatePassActivityData";
import { GatePassModel } from "./GatePassModel";

export interface PassStep extends Step {
  pass: GatePassActivityData;
  level: number;
}

/** All levels, and behind them what further experience brings. */
export const toSteps = (pass: GatePassActivityData): PassStep[] => [
  ...pass.passCheckCon.awards.map((_, level) => toStep(pass, level)),
  ...(pass.passCheckCon.cycleAward ? [toChestStep(pass, pass.passCheckCon.cycleAward)] : []),
];

function toStep(pass: GatePassActivityData, level: number): PassStep {
  const column = (column: PassColumn) => ({
    awards: pass.GetAwards(column)[level] ?? [],
    state: pass.GetAllAwardState(column) ? pass.GetAwardState(level, column) : AwardState.Locked,
    claim:
      pass.GetFirstAwardState(column) === level
        ? () => GatePassModel.Ins.CPassportAward(pass.actId, level, column)
        : undefined,
    showChest: (awards: AwardRecord) => {
      if (column === PassColumn.Free) UIMgr.Instance.OpenWin("GateBoxAwardView", { awards, isOkBtn: true });
      else UIMgr.Instance.OpenWin("GateBoxAwardAndBuyView", { actId: pass.actId, awards });
    },
  });
  return {
    pass,
    level,
    name: `${level}`,
    isReached: level <= pass.level,
    // The line goes on to the chests.
    isCurrent: level === pass.level && !(pass.GetMaxLevel() && pass.passCheckCon.cycleAward),
    columns: [column(PassColumn.Free), column(PassColumn.Pass)],
  };
}

/** The chests after the last level: one award, as often as the experience allows. */
function toChestStep(pass: GatePassActivityData, awards: readonly AwardRecord[]): PassStep {
  const state = pass.GetCycleState();
  const isReady = state === AwardState.Claimable;
  return {
    pass,
    level: pass.passCheckCon.awards.length,
    name: "+",
    isReached: pass.GetMaxLevel(),
    isCurrent: pass.GetMaxLevel(),
    columns: [
      {
        awards,
        state: isReady ? state : AwardState.Open,
        claim: isReady ? () => pass.GetCycleAward() : undefined,
      },
      { awards: [], state: AwardState.Open },
    ],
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
    const { pass, level } = step;
    const { awards, unlockConsume, cycleAwardCode } = pass.passCheckCon;
    const price = unlockConsume[level];
    this.unlockBtn.visible = pass.GetCanLockNextLevel(level) && price !== undefined;
    if (price) CommonBtn.SetBtn(this.unlockBtn, "", `${price.count}`, GetPriceIcon(price));
    const isChest = level === awards.length;
    const text = isChest ? format(Language.GetStr("l59"), cycleAwardCode) : "";
    this.com.child("ChestTxt", UiObject).text = text;
  }

  private UnlockBtnClick(): void {
    const { pass, level } = this.step;
    const price = pass.passCheckCon.unlockConsume[level];
    const buy = () => {
      const canPay = CheckConsume(price, true);
      if (canPay) GatePassModel.Ins.CPassportLevel(pass.actId);
      return canPay;
    };
    ShowBuyBox(BuyType.MinBuy, Language.GetStr("l69"), null, price, buy, Language.GetStr("l60"));
  }
}
