import items from "../../../content/tables/items";
import tabs from "../../../content/tables/tabs";
import { CFG } from "../../base";
import { startItems } from "../common/fixture";

/** For tests: a small game with all items of the bag. */
export function startBag(): void {
  startItems();
  Object.assign(CFG, items, tabs);
}
