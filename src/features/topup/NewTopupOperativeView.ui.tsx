/*
 * Builds the event's window and its day rows from the shared recharge pieces.
 */
import { inPackage } from "#layout";
import { TopupDay, TopupWindow } from "./pieces";

export default inPackage("NewTopupOperative", {
  NewTopupOperativeView: <TopupWindow title="限时豪礼" item="NewTopupOperativeListItem" />,
  NewTopupOperativeListItem: <TopupDay />,
});
