import { ports } from "../base";
import { setClickSound } from "../engine";
import * as loginWindows from "../features/login/windows";
import { GSDKInteraction } from "../features/platform/GSDKInteraction";
import { CheckBoxView, FlutterTextTipsWin, registerWindows, SoundMgr, UIMgr } from "../ui";
import { loadFeatures, withWindows } from "./loadWindows";
import { FsmSystem } from "./state/FsmSystem";

/**
 * Gives the lower rooms what the login asks of the higher ones. Its windows have their classes at once, all others after
 * `loadWindows`.
 */
export function bindRooms(): void {
  ports.windows = UIMgr.Instance;
  ports.states = FsmSystem.Ins;
  ports.WithWindows = withWindows;
  ports.LoadFeatures = loadFeatures;
  ports.RegisterNetwork = () => GSDKInteraction.RegisterNetwork();
  setClickSound((id) => SoundMgr.PlaySound(id));
  registerWindows({ CheckBoxView, FlutterTextTipsWin });
  registerWindows(loginWindows);
}
