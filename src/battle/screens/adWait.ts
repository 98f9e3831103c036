import { EventSystem, GameEvent, TimeMgr } from "../../base";
import { GSdk } from "../../features/platform/GSdk";
import { TeHuiShopModel } from "../../features/shop/TeHuiShopModel";

/** From the end of an advert until its award is given up. */
const patience = 10_000;

/**
 * Shows the advert at a place that pays for something. `giveUp` runs once when it was broken off, or when its award has
 * not come in time. Answers how to stop waiting.
 */
export function watchAd(adId: number, giveUp: () => void): () => void {
  const waiting = {};
  const stop = () => {
    EventSystem.RemoveCallerEvent(waiting);
    TimeMgr.clearAll(waiting);
  };
  const end = () => {
    stop();
    giveUp();
  };
  const isSpared = TeHuiShopModel.Ins.CheckFreeADBuy();
  EventSystem.AddEvent(GameEvent.Event_AdState, waiting, (isWatched, place) => {
    if (Number(place) !== adId) return;
    if (isWatched) TimeMgr.once(patience, waiting, end);
    else end();
  });
  if (isSpared) TimeMgr.once(patience, waiting, end);
  GSdk.GSDKAd(adId);
  return stop;
}
