import { EventSystem, GameEvent, ports, StateType } from "../../base";

/** Windows that come by themselves disturb no battle, and not the way into the game. */
export const IsAtHome = (): boolean =>
  ports.states.GetCurState() === StateType.Game && ports.windows.CheckViewIsOpenAndLoadOver("MainView");

/** Each time the player gets to the garden. */
export function OnHome(owner: object, open: () => void): void {
  EventSystem.AddEvent(GameEvent.Event_MoveMoneyItems, owner, (window) => {
    if (window === "MainLevelView" && IsAtHome()) open.call(owner);
  });
}
