import { EventSystem } from "./EventSystem";
import { GameEvent } from "./GameEvent";
import { CLanguage } from "./language";
import { TimeMgr } from "./TimeMgr";

/** Steps that take long. While there are any, a sign tells the player that they are under way. */
const late = new Set<object>();

/** Whether a step is late: then the sign stays, whatever else has come. */
export const isAnswerLate = (): boolean => late.size > 0;

/** The player waits for something: after so many milliseconds he sees it. What is returned ends the wait. */
export function waitForAnswer(patience: number): () => void {
  const step = {};
  TimeMgr.once(patience, step, () => {
    late.add(step);
    EventSystem.DispatchEvent(GameEvent.Event_ShowWaitView, [CLanguage.GetText("c288"), 0.3]);
  });
  return () => {
    TimeMgr.clearAll(step);
    if (late.delete(step) && late.size === 0) EventSystem.DispatchEvent(GameEvent.Event_HideWaitView);
  };
}
