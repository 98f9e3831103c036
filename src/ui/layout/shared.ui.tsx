import { inPackage } from "#layout";
import { MoneyChip } from "./bars";
import { FilterItem } from "./filter";
import { CostItem, EquipIcon, ItemIcon } from "./item";
import { ReadyIcon } from "./ladder";
import { RedDot } from "./marks";
import { PointChest } from "./points";
import { LockTab, Tab } from "./tabs";

/** Pieces that lists name as their rows, or that windows show by "Comm/...". */
export default inPackage("Comm", {
  ItemIcon: <ItemIcon />,
  EquipIcon: <EquipIcon />,
  ReadyIcon: <ReadyIcon />,
  CostItem: <CostItem />,
  PointChest: <PointChest />,
  MoneyChip: <MoneyChip />,
  Tab: <Tab />,
  NarrowTab: <Tab width={144} />,
  LockTab: <LockTab />,
  FilterItem: <FilterItem />,
  RedDot: <RedDot visible />,
});
