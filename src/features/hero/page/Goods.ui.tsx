import { inPackage } from "#layout";
import { ItemIcon } from "../../../ui/layout";

/** What is taken apart, and what comes of it. */
export default inPackage("EquipDemotion", { Goods: <ItemIcon /> });
