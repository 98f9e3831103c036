/*
 * Registers the models of four kinds of sale event and gives each a red dot through
 * `activityRedDots`. An entry names the activity type, the event that brings news, and a count
 * that is asked of the model by event id. The models are reached through `Ins` inside the
 * callbacks, so building this object does not touch the instances.
 */
import { GameEvent, RedDotEvent } from "../../base";
import { ActType } from "../../shared/tables/activities";
import { activityRedDots } from "../activity/ActivityRedDots";
import type { Feature } from "../feature";
import { ActExchangeShopModel } from "./ActExchangeShopModel";
import { DailyDealModel } from "./DailyDealModel";
import { OnlyDiscountModel } from "./OnlyDiscountModel";
import { PeriodicGiftModel } from "./PeriodicGiftModel";

/** The events of the hubs that sell. */
export default {
  models: { DailyDealModel, PeriodicGiftModel, OnlyDiscountModel, ActExchangeShopModel },
  redDots: {
    Reddot_DailyDealView: activityRedDots({
      type: ActType.DailyDiscount,
      news: GameEvent.Event_DailyDealUpdate,
      // `CheckRed` is asked for one event at a time, so `actId` has to be passed on.
      count: (actId) => DailyDealModel.Ins.CheckRed(actId),
    }),
    Reddot_PeriodicGift: activityRedDots({
      type: ActType.PeriodicGift,
      news: RedDotEvent.Reddot_PeriodicGift,
      // Gives 0 when the event is not open; otherwise it counts packs without a `chargeId` that
      // are not sold out.
      count: (actId) => PeriodicGiftModel.Ins.GetRedNums(actId),
    }),
    Reddot_OnlyDiscount: activityRedDots({
      type: ActType.OnlyDiscount,
      news: RedDotEvent.Reddot_OnlyDiscount,
      count: (actId) => OnlyDiscountModel.Ins.CheckRed(actId),
    }),
    Reddot_ActExchangeShop: activityRedDots({
      type: ActType.ActExchangeShop,
      news: RedDotEvent.Reddot_ActExchangeShop,
      // What the player owns can change without news from this model, so money and bag events are
      // named in `also`.
      count: (actId) => ActExchangeShopModel.Ins.GetReddotState(actId),
      also: [GameEvent.Event_Update_Money, GameEvent.Event_Bag_Update, GameEvent.Reddot_Comm_Setting],
    }),
  },
} satisfies Feature;
