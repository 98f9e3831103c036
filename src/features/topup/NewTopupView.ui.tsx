/*
 * Builds the first recharge's window and day rows from the shared pieces.
 */
import { inPackage } from "#layout";
import { TopupDay, TopupWindow } from "./pieces";

export default inPackage("FirstRecharge", {
  NewTopupView: <TopupWindow title="首充好礼" item="NewTopupListItem" />,
  NewTopupListItem: <TopupDay />,
});
