import { EventSystem, GameEvent, ports, StateType } from "../../base";
import { UIMgr, ViewCell } from "../../ui";
import { LoadingMask } from "../../ui/LoadingMask";

/** Where pages and pop-ups stand. */
const layersOver = [
  ViewCell.UIBottom2,
  ViewCell.FullBottom,
  ViewCell.FullBottom1,
  ViewCell.UIBottom3,
  ViewCell.UIBottomTab,
  ViewCell.UIActivePop,
  ViewCell.UIBottomPop,
  ViewCell.UIBottomMax,
  ViewCell.View_3d,
];

/** Windows that come by themselves disturb no battle, and not the way into the game. */
export const IsAtHome = (): boolean =>
  ports.states.GetCurState() === StateType.Game && ports.windows.CheckViewIsOpenAndLoadOver("MainView");

/**
 * The home screen can be seen: no curtain, page or pop-up lies over it. A guide's hand hides nothing, and may wait for
 * long.
 */
export const IsHomeClear = (): boolean =>
  !LoadingMask.isUp &&
  IsAtHome() &&
  !layersOver.some((layer) => UIMgr.Instance.GetViewGroup(layer).IsOpenView());

/** Nothing lies over the garden, and the player is not on another tab. */
export const IsInGarden = (): boolean =>
  IsHomeClear() && UIMgr.Instance.GetWin("MainLevelView")?.Active === true;

/** Each time the player gets to the garden. */
export function OnHome(owner: object, open: () => void): void {
  EventSystem.AddEvent(GameEvent.Event_MoveMoneyItems, owner, (window) => {
    if (window === "MainLevelView" && IsAtHome()) open.call(owner);
  });
}
