import { CLanguage, EventSystem, GameEvent, TimeMgr } from "../../base";

/** Seconds that the login may take for a step before the player sees that it is under way. */
const Patience = 1;

/** A step begins for which the login waits. What is returned ends it, and the sign with it. */
export function waitForAnswer(): () => void {
  const owner = {};
  let isShown = false;
  TimeMgr.onceSec(Patience, owner, () => {
    isShown = true;
    EventSystem.DispatchEvent(GameEvent.Event_ShowWaitView, [CLanguage.GetText("c288"), 0.3]);
  });
  return () => {
    TimeMgr.clearAll(owner);
    if (isShown) EventSystem.DispatchEvent(GameEvent.Event_HideWaitView);
    isShown = false;
  };
}
