/*
 * Lays out the goal page as a list of RechargeGiftItem goal rows.
 */
import { inPackage } from "#layout";
import { GoalRow } from "../../ui/layout";
import { ListPage } from "../activity/pieces";

export default inPackage("RechargeGift", {
  RechargeGiftView: <ListPage item="RechargeGiftItem" />,
  RechargeGiftItem: <GoalRow />,
});
