import { UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { soundNumbers } from "../../shared/soundNumbers";
import { ToyPool } from "../../shared/tables/lottery";
import { BaseView, SoundMgr } from "../../ui";
import { LotteryModel } from "./LotteryModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** How many bags are opened. */
    ToySkillEffView: readonly [times: number, isDiamond: number];
  }
}

/** The bag bursts open; what was in it comes with the server's answer. */
export class ToySkillEffView extends BaseView {
  override InitCell(): void {
    const [times] = this.GetViewData<readonly [number, number]>()!;
    SoundMgr.PlaySound(soundNumbers.drawRattles);
    this.CreateSp(effectNumbers.toyBagOpens, this._viewIns.child("Effect", UiObject).node, null, () => {
      LotteryModel.Ins.C_CLottery(ToyPool, times);
      this.CloseWin();
    });
  }
}
