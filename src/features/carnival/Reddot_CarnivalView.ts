import { GameEvent, RedDotEvent } from "../../base";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { CarnivalModel, CarnivalPage } from "./CarnivalModel";
import { carnivalDot, dayDot, pageDot, pointDot } from "./redNames";

/** Done tasks, new baskets and gifts for points. */
export class Reddot_CarnivalView extends RedDotHand {
  override redDotName = carnivalDot;

  override Init(): void {
    const model = CarnivalModel.Ins;
    const main = new redDotNode(this.redDotName, RedDotMgr.Ins.root);
    for (let day = 0; day < 7; day++) {
      const tab = new redDotNode(dayDot(day), main);
      for (const page of [CarnivalPage.Tasks, CarnivalPage.Gifts])
        new redDotNode(pageDot(day, page), tab, () => model.GetDayTabRed(day, page));
    }
    new redDotNode(pointDot, main, () => model.GetAllPointRed());
    this.checkOn([RedDotEvent.Reddot_Carnival_Event, GameEvent.Reddot_Comm_Setting]);
  }
}
