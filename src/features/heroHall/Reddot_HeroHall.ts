import { GameEvent } from "../../base";
import { HomeTab } from "../../shared/tables/menus";
import { GetMainMenuIsOpen } from "../common/unlocks";
import { Reddot_MainRoot } from "../home/Reddot_MainRoot";
import { RedDotHand } from "../reddot/RedDotHand";
import { redDotNode } from "../reddot/redDotNode";
import { HeroHallModel } from "./HeroHallModel";

/** A free place in the spring, on the tab of the heroes. */
export class Reddot_HeroHall extends RedDotHand {
  override redDotName = "Reddot_HeroHall";

  override Init(): void {
    new redDotNode(this.redDotName, Reddot_MainRoot.GetButtomRedNode(HomeTab.Hero), () =>
      GetMainMenuIsOpen("HeroHallView") ? HeroHallModel.Ins.CheckRed() : 0,
    );
    this.checkOn([
      GameEvent.Event_HeroHall_UpdateView,
      GameEvent.Event_Hero_AllHeroRef,
      GameEvent.Event_System_NewOpen,
    ]);
  }
}
