/*
 * Declares the handbook's model and its mark for the home page's hero tab. Value and parent are
 * given as functions, so neither is looked up while the module loads.
 */
import { GameEvent } from "../../base";
import { HomeTab } from "../../shared/tables/menus";
import type { Feature } from "../feature";
import { Reddot_MainRoot } from "../home/Reddot_MainRoot";
import { badge } from "../reddot/badge";
import { HandbookModel } from "./HandbookModel";

export default {
  models: { HandbookModel },
  redDots: {
    Reddot_HandBook: badge(
      "HandbookMainView",
      () => HandbookModel.Ins.CheckAllRed(),
      [GameEvent.Event_HandBookRef, GameEvent.Event_HbPointRef, GameEvent.Event_System_NewOpen],
      () => Reddot_MainRoot.GetButtomRedNode(HomeTab.Hero),
    ),
  },
} satisfies Feature;
