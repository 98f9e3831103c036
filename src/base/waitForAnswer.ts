import { EventSystem } from "./EventSystem";
import { GameEvent } from "./GameEvent";
import { CLanguage } from "./language";
import { TimeMgr } from "./TimeMgr";

/** What a sign tells the player, and how dark the game is meanwhile. Without a line it answers no tap. */
export type WaitSign = [text: string, opacity: number, isLineLost?: boolean];

/** Steps that take long. While there are any, a sign tells the player that they are under way. */
export const lateAnswers = new Map<object, WaitSign>();

/** The player waits for something: after so many milliseconds he sees it. What is returned ends the wait. */
export function waitForAnswer(patience: number, sign?: WaitSign): () => void {
  const step = {};
  const tell = () => {
    const told: WaitSign = sign ?? [CLanguage.GetText("c288"), 0.3];
    lateAnswers.set(step, told);
    EventSystem.DispatchEvent(GameEvent.Event_ShowWaitView, told);
  };
  if (patience > 0) TimeMgr.once(patience, step, tell);
  else tell();
  return () => {
    TimeMgr.clearAll(step);
    if (lateAnswers.delete(step) && lateAnswers.size === 0) {
      EventSystem.DispatchEvent(GameEvent.Event_HideWaitView);
    }
  };
}
