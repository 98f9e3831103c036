import { ports } from "../base";
import { setClickSound } from "../engine";
import { AwardsTipsViewMin } from "../features/common/AwardsTipsViewMin";
import { CommGetAwardsView } from "../features/common/CommGetAwardsView";
import { CommModel } from "../features/common/CommModel";
import { GetMainMenuIsOpen, GetTabTipStr } from "../features/common/unlocks";
import { MainView } from "../features/home/MainView";
import { LoadingWin } from "../features/login/LoadingWin";
import { LoginWin2 } from "../features/login/LoginWin2";
import { ShiLingView } from "../features/login/ShiLingView";
import { WaitTipView } from "../features/login/WaitTipView";
import { SettingView } from "../features/settings/SettingView";
import {
  CheckBoxView,
  FlutterTextTipsWin,
  HelpTipView,
  ItemTipsWin,
  registerWindows,
  SoundMgr,
  UIMgr,
  uiPorts,
} from "../ui";
import { FsmSystem } from "./state/FsmSystem";

/** Gives the lower rooms what they ask of the higher ones, and each window its class. Windows without one don't open. */
export function bindRooms(): void {
  ports.windows = UIMgr.Instance;
  ports.states = FsmSystem.Ins;
  setClickSound((id) => SoundMgr.PlaySound(id));
  // `ports.attributes` is AttrModel's once it is built, `uiPorts.GetRedDotNum` RedDotMgr's.
  Object.assign(uiPorts, {
    GetMenuCon: (uiName) => CommModel.Ins.GetMenuCon(uiName),
    GetMainMenuIsOpen,
    GetTabTipStr,
  } satisfies Partial<typeof uiPorts>);
  registerWindows({ CheckBoxView, FlutterTextTipsWin, HelpTipView, ItemTipsWin });
  registerWindows({ AwardsTipsViewMin, CommGetAwardsView });
  registerWindows({ LoadingWin, LoginWin2, ShiLingView, WaitTipView });
  registerWindows({ MainView, SettingView });
}
