// What stands here comes with the page's first script: a piece that few windows use is imported from its own file.
export { offerWindows, type WindowTools } from "./developer";
export { CheckBoxView } from "./dialog/CheckBoxView";
export { DualConfirmationView } from "./dialog/confirm";
export { fitPage } from "./dialog/fitPage";
export { Adaptive } from "./effects/Adaptive";
export { AnimHelper } from "./effects/AnimHelper";
export { PlayerClickEffect } from "./effects/PlayerClickEffect";
export { Scene3DMgr } from "./effects/Scene3DMgr";
export { SpineAnimMgr } from "./effects/SpineAnimMgr";
export { GetImageUrl, GetJobImage, GetQuaColor, GetSkillIconImage, QualityColorType } from "./images";
export { LoopItemBase } from "./list/LoopItemBase";
export { LoopList } from "./list/LoopList";
export { ViewCell, ViewCellName, ViewCellNoAnim } from "./manager/layers";
export { holdTaps } from "./manager/TapGuard";
export { UIMgr } from "./manager/UIMgr";
export { FlutterTextTipsWin } from "./notice/FlutterTextTipsWin";
export { AddNotify_C, AddNotify_S, FlutterTextType } from "./notice/notify";
export { F2W, PlayLoopAnim, SetDimming } from "./objects";
export { uiPorts } from "./ports";
export { SoundMgr } from "./sound/SoundMgr";
export { CommItemTipsMgr } from "./tips/CommItemTipsMgr";
export { BaseView, ViewAnimState } from "./view/BaseView";
export { BottomNode } from "./view/BottomNode";
export { CelebrationView } from "./view/CelebrationView";
export { CellNode } from "./view/CellNode";
export { TcBaseView } from "./view/TcBaseView";
export { ViewAnimOper, ViewPopAnimSize } from "./view/ViewPopAnimSize";
export { CommonBtn, CommonBtnBg, type TwoLineBtnData } from "./widgets/CommonBtn";
export {
  GetTabList,
  TabLockType,
  UIActTabCustomData,
  UIOtherTabCustomData,
  UITabCustomData,
} from "./widgets/TabData";
export { UITabCustom } from "./widgets/UITabCustom";
export { UIOtherTabCustomItem, UITabCustomItem } from "./widgets/UITabCustomItem";
export { picturesOf, registerWindows, ViewName, WinConfig, type WindowArgs } from "./windows";
