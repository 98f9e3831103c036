import { CFG, Language, type WindowName } from "../../base";
import { AddNotify_C } from "../notice/notify";
import { uiPorts } from "../ports";
import { UIMgr } from "./UIMgr";

type Callback = (() => void) | null;

/** Takes the player to the screen of a jump id; tells whether there is one that is open to them. */
export function JumpView(id: number, opened: Callback, closed: Callback): boolean {
  const jump = CFG.winJumpConfig?.[id];
  if (!jump) return false;
  if (!uiPorts.GetMainMenuIsOpen(jump.winName)) {
    AddNotify_C(Language.GetStr("l104"));
    return false;
  }
  const menu = uiPorts.GetMenuCon(jump.winName);
  if (!menu) return false;
  const name = (menu.openUIName || jump.winName) as WindowName;
  UIMgr.Instance.OpenWin(name, jump.jumpArg || menu.openUIArg, opened, closed);
  return true;
}
