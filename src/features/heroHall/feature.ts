import { GameEvent } from "../../base";
import { HomeTab } from "../../shared/tables/menus";
import { GetMainMenuIsOpen } from "../common/unlocks";
import type { Feature } from "../feature";
import { Reddot_MainRoot } from "../home/Reddot_MainRoot";
import { badge } from "../reddot/badge";
import { HeroHallModel } from "./HeroHallModel";

export default {
  models: { HeroHallModel },
  redDots: {
    /** A free place in the spring. */
    Reddot_HeroHall: badge(
      "Reddot_HeroHall",
      () => (GetMainMenuIsOpen("HeroHallView") ? HeroHallModel.Ins.CheckRed() : 0),
      [GameEvent.Event_HeroHall_UpdateView, GameEvent.Event_Hero_AllHeroRef, GameEvent.Event_System_NewOpen],
      () => Reddot_MainRoot.GetButtomRedNode(HomeTab.Hero),
    ),
  },
} satisfies Feature;
