import { EventSystem, GameEvent, TimeMgr, waitForAnswer } from "../../base";
import { GSdk } from "../../features/platform/GSdk";
import { TeHuiShopModel } from "../../features/shop/TeHuiShopModel";

/** From the end of an advert, or from a new line, until its award is given up. */
const patience = 10_000;
/** From then until a sign tells why nothing takes a tap. */
const signPatience = 2000;

/**
 * Shows the advert at a place that pays for something. `giveUp` runs once when it was broken off, or when its award has
 * not come in time. Answers how to stop waiting.
 */
export function watchAd(adId: number, giveUp: () => void): () => void {
  const waiting = {};
  let endSign = () => {};
  const stop = () => {
    endSign();
    EventSystem.RemoveCallerEvent(waiting);
    TimeMgr.clearAll(waiting);
  };
  const end = () => {
    stop();
    giveUp();
  };
  const lose = () => {
    TimeMgr.once(patience, waiting, end);
    endSign();
    endSign = waitForAnswer(signPatience);
  };
  const isSpared = TeHuiShopModel.Ins.CheckFreeADBuy();
  EventSystem.AddEvent(GameEvent.Event_AdState, waiting, (isWatched, place) => {
    if (Number(place) !== adId) return;
    if (isWatched) lose();
    else end();
  });
  // It may have been lost with the old one.
  EventSystem.AddEvent(GameEvent.Event_Player_Init, waiting, lose);
  if (isSpared) lose();
  GSdk.GSDKAd(adId);
  return stop;
}
