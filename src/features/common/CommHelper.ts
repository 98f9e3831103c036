/**
 * The helpers that every screen shares, in one place: `import * as CommHelper from "../common/CommHelper"`, or the few
 * that are needed by their names. They keep no state.
 */
export { arrayBufferToBase64Img } from "../../shared/base64";
export * from "../../shared/copies";
export {
  AddNotify_C,
  AddNotify_S,
  DualConfirmationView,
  F2W,
  GetImageUrl,
  GetJobImage,
  GetQuaColor,
  GetSkillIconImage,
  GetTabList,
  PlayLoopAnim,
  SetDimming,
} from "../../ui";
export * from "../goods/attributes";
export * from "../goods/awards";
export * from "../goods/itemNames";
export { generateOrderNumber } from "../platform/orders";
export { GetUpLvConsumeList } from "./ItemNumData";
export * from "./itemImages";
export { ItemSort } from "./itemSort";
export * from "./itemTips";
export { GetPalyerName } from "./playerName";
export * from "./unlocks";
