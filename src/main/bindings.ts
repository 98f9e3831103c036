import { ports } from "../base";
import { CheckBoxView, FlutterTextTipsWin, HelpTipView, ItemTipsWin, registerWindows, UIMgr } from "../ui";
import { LoadingWin } from "../features/login/LoadingWin";
import { LoginWin2 } from "../features/login/LoginWin2";
import { WaitTipView } from "../features/login/WaitTipView";
import { FsmSystem } from "./state/FsmSystem";

/** Gives the lower rooms what they ask of the higher ones, and each window its class. Windows without one don't open. */
export function bindRooms(): void {
  ports.windows = UIMgr.Instance;
  ports.states = FsmSystem.Ins;
  // `ports.attributes` is AttrModel's once it is built.
  registerWindows({ CheckBoxView, FlutterTextTipsWin, HelpTipView, ItemTipsWin });
  registerWindows({ LoadingWin, LoginWin2, WaitTipView });
}
