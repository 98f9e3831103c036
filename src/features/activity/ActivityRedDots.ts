import { EventSystem, GameEvent, RedDotEvent } from "../../base";
import type { EventName } from "../../base/EventSystem";
import type { ActType } from "../../shared/tables/activities";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { ActivityModel } from "./ActivityModel";
import type { ActivityEvent } from "./ActivityPage";

/** The badge of an event; its hub and its tab show it. */
export const GetActRedName = (actId: number) => `OperationalActRedName_${actId}`;

/** After these all events of a type are checked. */
const common: readonly EventName[] = [
  GameEvent.Event_ActiveOpen,
  RedDotEvent.Reddot_Chapter_Event,
  GameEvent.Event_ActiveEnd,
];

interface Badges {
  type: ActType;
  /** Tells of news, with the event's id. */
  news: ActivityEvent;
  /** How many things wait in an event. */
  count(actId: number): number;
  /** Further news, of whatever the count looks at. */
  also?: readonly EventName[];
}

/**
 * The badges of all events of a type:
 * `Reddot_LoginGift: activityRedDots({ type: ActType.LoginGift, news: ..., count: (id) => ... })`.
 */
export const activityRedDots = ({ type, news, count, also = [] }: Badges) =>
  class extends RedDotHand {
    override Init(): void {
      for (const { openId, enterSysName = "" } of this.rows)
        new redDotNode(GetActRedName(openId), RedDotMgr.Ins.GetNode(enterSysName), () => count(openId));
      EventSystem.AddEvent(news as "Event_DailyDealUpdate", this, (actId) =>
        RedDotMgr.Ins.CheckRedDot(GetActRedName(actId)),
      );
      for (const event of [...common, ...also]) EventSystem.AddEvent(event, this, this.ChapterCheck);
    }

    ChapterCheck(): void {
      for (const { openId } of this.rows) RedDotMgr.Ins.CheckRedDot(GetActRedName(openId));
    }

    get rows() {
      return ActivityModel.Ins.GetSomeTypeConDatas(type) ?? [];
    }
  };
