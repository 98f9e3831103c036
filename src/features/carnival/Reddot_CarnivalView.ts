import { GameEvent, RedDotEvent } from "../../base";
import { CarnivalDays } from "../../shared/tables/carnival";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { CarnivalModel, CarnivalPage } from "./CarnivalModel";

const main = "SevenDayCarnivalView";

/** Done tasks, new baskets and gifts for points. */
export class Reddot_CarnivalView extends RedDotHand {
  override redDotName = main;

  /** Days and pages count from 0. */
  static DayTabRedName(day: number): string {
    return `${main}DayTab${day}`;
  }

  static ChildTabName([day, page]: readonly [day: number, page: CarnivalPage]): string {
    return `${main}ChildTab${day}${page}`;
  }

  override Init(): void {
    const model = CarnivalModel.Ins;
    const root = new redDotNode(this.redDotName, RedDotMgr.Ins.root);
    for (let day = 0; day < CarnivalDays; day++) {
      const tab = new redDotNode(Reddot_CarnivalView.DayTabRedName(day), root);
      for (const page of [CarnivalPage.Tasks, CarnivalPage.Gifts])
        new redDotNode(Reddot_CarnivalView.ChildTabName([day, page]), tab, () =>
          model.GetDayTabRed(day, page),
        );
    }
    new redDotNode(`${main}point`, root, () => model.GetAllPointRed());
    this.checkOn([RedDotEvent.Reddot_Carnival_Event, GameEvent.Reddot_Comm_Setting]);
  }
}
