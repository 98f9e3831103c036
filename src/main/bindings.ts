import { ports } from "../base";
import { setClickSound } from "../engine";
import { CommModel } from "../features/common/CommModel";
import { GetMainMenuIsOpen, GetTabTipStr } from "../features/common/unlocks";
import { addFeature, type Feature } from "../features/feature";
import { AttrModel } from "../features/hero/AttrModel";
import * as loginWindows from "../features/login/windows";
import { GSDKInteraction } from "../features/platform/GSDKInteraction";
import { RedDotMgr } from "../features/reddot/RedDotMgr";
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
import { withWindows } from "./loadWindows";
import { FsmSystem } from "./state/FsmSystem";

const features = import.meta.glob<Feature>("../{features/*,battle}/feature.ts", {
  import: "default",
  eager: true,
});

/**
 * Gives the lower rooms what they ask of the higher ones, and makes the features known. The login's windows have their
 * classes at once, all others after `loadWindows`.
 */
export function bindRooms(): void {
  ports.windows = UIMgr.Instance;
  ports.states = FsmSystem.Ins;
  ports.WithWindows = withWindows;
  ports.RegisterNetwork = () => GSDKInteraction.RegisterNetwork();
  setClickSound((id) => SoundMgr.PlaySound(id));
  ports.attributes = AttrModel.Ins;
  Object.assign(uiPorts, {
    GetMenuCon: (uiName) => CommModel.Ins.GetMenuCon(uiName),
    GetMainMenuIsOpen,
    GetTabTipStr,
    GetRedDotNum: (name) => RedDotMgr.Ins.GetRedDotNum(name),
  } satisfies Partial<typeof uiPorts>);
  registerWindows({ CheckBoxView, FlutterTextTipsWin, HelpTipView, ItemTipsWin });
  registerWindows(loginWindows);
  for (const feature of Object.values(features)) addFeature(feature);
}
