import { registerScript, UiButton, UiObject } from "../../../engine";
import type { ItemIconData } from "../../../features/goods/ItemIconData";
import { effectNumbers } from "../../../shared/effectNumbers";
import { SpineAnimMgr } from "../../../ui";
import { BattleLine } from "../../BattleLine";
import { GameCtrl } from "../../GameCtrl";
import { ResultBase } from "./ResultBase";

/** Light behind the banner. */
const burstEffect = effectNumbers.awardBurst;

/** The chapter is won. On a tower the next floor is a tap away. */
export class ResultSuccess extends ResultBase {
  private btnNext!: UiButton;
  private aside = 0;
  private burst: number | undefined;

  protected get cheer() {
    return "won" as const;
  }

  override onAwake(): void {
    super.onAwake();
    this.btnNext = this.part("btnNext", UiButton);
    const next = () => GameCtrl.battle.play.resultInfo?.nextBtnCall?.();
    this.btnNext.onClick(this, () => BattleLine.LeaveSettled(next));
    this.aside = this.btnContinue.width / 2 + 15;
  }

  override onEnable(): void {
    super.onEnable();
    this.burst = SpineAnimMgr.PlaySpAnim(burstEffect, this.part("burst", UiObject).node);
  }

  override onDisable(): void {
    super.onDisable();
    SpineAnimMgr.RemoveSp(this.burst);
  }

  protected override setAwards(awards: ItemIconData[]): void {
    super.setAwards(awards);
    const { btnContinue, btnNext, aside } = this;
    btnNext.visible = !!GameCtrl.battle.play.resultInfo?.nextBtnCall;
    btnContinue.x = (750 - btnContinue.width) / 2 - (btnNext.visible ? aside : 0);
    btnNext.setXY(btnContinue.x + 2 * aside, btnContinue.y);
  }
}

registerScript("ResultSuccess", ResultSuccess);
