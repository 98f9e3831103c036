/*
 * Registers the four models of these events and one red dot for each of them. Each dot names its
 * activity type, the event that reports a change, and a function that counts for one activity id.
 * The functions look up their model through Ins when called, so the lookup waits until a count is
 * asked for.
 */
import { GameEvent, RedDotEvent } from "../../base";
import { ActType } from "../../shared/tables/activities";
import { activityRedDots } from "../activity/ActivityRedDots";
import type { Feature } from "../feature";
import { ContinuousRechargeModel } from "./ContinuousRechargeModel";
import { LoginGiftModel } from "./LoginGiftModel";
import { OperationStarUpModel } from "./OperationStarUpModel";
import { RechargeGiftModel } from "./RechargeGiftModel";

/** The events of the hubs that reward what players do. */
export default {
  models: { LoginGiftModel, OperationStarUpModel, ContinuousRechargeModel, RechargeGiftModel },
  redDots: {
    Reddot_LoginGift: activityRedDots({
      type: ActType.LoginGift,
      news: RedDotEvent.Reddot_LoginGiftRedDot,
      count: (actId) => LoginGiftModel.Ins.GetRedDotNode(actId),
    }),
    Reddot_OperationalStarUp: activityRedDots({
      type: ActType.OperationStarUp,
      news: RedDotEvent.Reddot_OperationStarRedDot,
      // Heroes can change without a message of this event, which is why two hero events stand
      // beside its news.
      count: (actId) => OperationStarUpModel.Ins.GetReddotState(actId),
      also: [GameEvent.Event_Hero_StarUp, GameEvent.Event_Hero_NewActive],
    }),
    Reddot_ContinuousRecharge: activityRedDots({
      type: ActType.ContinuousRecharge,
      news: RedDotEvent.Reddot_ContinuousRechargeRedDot,
      count: (actId) => ContinuousRechargeModel.Ins.GetReddotState(actId),
    }),
    Reddot_RechargeGift: activityRedDots({
      type: ActType.RechargeGift,
      news: RedDotEvent.Reddot_RechargeGiftRedDot,
      count: (actId) => RechargeGiftModel.Ins.GetReddotState(actId),
    }),
  },
} satisfies Feature;
