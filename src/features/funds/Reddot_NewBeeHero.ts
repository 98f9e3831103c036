import { RedDotEvent } from "../../base";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { NewBeeHeroModel } from "./NewBeeHeroModel";

/** Awards of the hero fund that wait. */
export class Reddot_NewBeeHero extends RedDotHand {
  override redDotName = "NewBeeHeroView";

  override Init(): void {
    new redDotNode(this.redDotName, RedDotMgr.Ins.root, () => NewBeeHeroModel.Ins.CheckRed());
    this.checkOn([RedDotEvent.Reddot_NewBeeHero_Event]);
  }
}
