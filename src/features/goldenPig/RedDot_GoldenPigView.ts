import { RedDotEvent } from "../../base";
import { GetMainMenuIsOpen } from "../common/unlocks";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { GoldenPigModel } from "./GoldenPigModel";

/** The piggy bank holds enough to be bought, and the player has yet to look at it. */
export class RedDot_GoldenPigView extends RedDotHand {
  override redDotName = "GoldenPigView";

  override Init(): void {
    new redDotNode(this.redDotName, RedDotMgr.Ins.root, () => this.CheckFunc());
    this.checkOn([RedDotEvent.Reddot_GoldenPig_Event]);
  }

  private CheckFunc(): number {
    const model = GoldenPigModel.Ins;
    if (!GetMainMenuIsOpen(this.redDotName) || (model.checked && model.redDotChecked)) return 0;
    const least = model.GetConfig(model.GetCurGear())?.gear[0] ?? Number.POSITIVE_INFINITY;
    model.redDotChecked = model.GetCurDiamond() >= least;
    return Number(model.redDotChecked);
  }
}
