/*
 * Hangs the handbook's mark under the hero tab of the home page, with CheckAllRed as its value.
 */
import { GameEvent } from "../../base";
import { HomeTab } from "../../shared/tables/menus";
import { Reddot_MainRoot } from "../home/Reddot_MainRoot";
import { RedDotHand } from "../reddot/RedDotHand";
import { redDotNode } from "../reddot/redDotNode";
import { HandbookModel } from "./HandbookModel";

/** A star, a stage or a milestone waits in the handbook. */
export class Reddot_HandBook extends RedDotHand {
  override redDotName = "HandbookMainView";

  override Init(): void {
    new redDotNode(this.redDotName, Reddot_MainRoot.GetButtomRedNode(HomeTab.Hero), () =>
      HandbookModel.Ins.CheckAllRed(),
    );
    // CheckAllRed looks at pages, milestones and the opening of the menu, so a change in one of
    // the three has to reach it.
    this.checkOn([GameEvent.Event_HandBookRef, GameEvent.Event_HbPointRef, GameEvent.Event_System_NewOpen]);
  }
}
