import { AwardState } from "../../shared/awardState";
import type { AwardRecord } from "../../shared/tables";
import type { LoopList } from "../../ui";
import { GetItemDatas } from "../goods/awards";
import { type ItemIconData, ItemLockType } from "../goods/ItemIconData";

/**
 * Shows awards in an `AwardList` of a layout: `this.MakeList(list, ItemIconLoop)` makes the loop. Claimed ones are ticked
 * off, locked ones have a lock.
 */
export function ShowAwards(
  loop: LoopList<ItemIconData>,
  awards: readonly AwardRecord[],
  state = AwardState.Open,
): void {
  const records = GetItemDatas(awards);
  for (const record of records) {
    record.isShowSelNode = state === AwardState.Claimed;
    record.isShowLock = state === AwardState.Locked;
    record.lockType = ItemLockType.MidLock;
  }
  loop.SetData(records);
  loop.RefreshVirtualList();
}
