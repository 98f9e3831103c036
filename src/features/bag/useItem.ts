import { CFG, CLanguage, glog } from "../../base";
import { ItemType, UseButton } from "../../shared/items";
import { MoneyType } from "../../shared/money";
import { AddNotify_C, CommItemTipsMgr, UIMgr } from "../../ui";
import { ItemClickType, type ItemIconData } from "../goods/ItemIconData";
import { BagModel } from "./BagModel";

/** Whether the details of an item offer to use it: those that the bag has opened. */
export function CheckUseBtnVis({ moneyType, itemClickType, childId = 0 }: ItemIconData): boolean {
  const isOfBag = moneyType === MoneyType.AWARD_ITEM && itemClickType === ItemClickType.BagView_On;
  return isOfBag && (CFG.itemConfig[childId]?.use.includes(UseButton) ?? false);
}

/** Opens a package, or the window that asks how; the details have done their work. */
export function UseItem(record: ItemIconData): void {
  const { childId = 0 } = record;
  const row = CFG.itemConfig[childId];
  if (!row) return;
  if (row.type === ItemType.SelGift) UIMgr.Instance.OpenWin("GiftSelView", childId);
  if (row.type === ItemType.ComMat) UseComMat(record);
  CommItemTipsMgr.Ins.CloseView(true);
}

/** Asks how many to use, where there is more than one. */
function UseComMat(record: ItemIconData): void {
  const { childId = 0 } = record;
  const row = CFG.craftItemConfig[childId];
  if (!row) {
    glog.Error("craftItemConfig不存在道具ID", childId);
    return;
  }
  const uses = Math.floor(BagModel.Ins.GetItemIdDataCount(childId) / row.count);
  if (uses === 0) AddNotify_C(CLanguage.GetText("c268"));
  else if (uses === 1) BagModel.Ins.CConsumePackage(childId, row.count);
  else UIMgr.Instance.OpenWin("ComMatUseView", record);
}
