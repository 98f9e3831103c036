/*
 * Exports the page classes of these events and, on import, enters MenuCellChapterAward in
 * CellTypeMap under OperationalActRedName_5013.
 */
import { CellTypeMap } from "../home/menu/MenuList";
import { MenuCellChapterAward } from "./MenuCellChapterAward";

export { ContinuousRechargeView } from "./ContinuousRechargeView";
export { LoginGiftView } from "./LoginGiftView";
export { OperationStarUpView } from "./OperationStarUpView";
export { RechargeGiftView } from "./RechargeGiftView";

CellTypeMap.OperationalActRedName_5013 = MenuCellChapterAward;
