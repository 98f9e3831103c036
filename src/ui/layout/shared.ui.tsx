import { inPackage } from "#layout";
import { MoneyChip } from "./bars";
import { CostItem, EquipIcon, ItemIcon } from "./item";
import { RedDot } from "./marks";
import { LockTab, Tab } from "./tabs";

/** Pieces that lists name as their rows, or that windows show by "Comm/...". */
export default inPackage("Comm", {
  ItemIcon: <ItemIcon />,
  EquipIcon: <EquipIcon />,
  CostItem: <CostItem />,
  MoneyChip: <MoneyChip />,
  Tab: <Tab />,
  LockTab: <LockTab />,
  RedDot: <RedDot visible />,
});
