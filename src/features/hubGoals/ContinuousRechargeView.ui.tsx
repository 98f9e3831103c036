import { inPackage } from "#layout";
import { GoalRow } from "../../ui/layout";
import { ListPage } from "../activity/pieces";

export default inPackage("ContinuousRecharge", {
  ContinuousRechargeView: <ListPage item="ContinuousRechargeItem" />,
  ContinuousRechargeItem: <GoalRow />,
});
