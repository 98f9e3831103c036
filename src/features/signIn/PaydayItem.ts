import type { UiComponent } from "../../engine";
import { AwardState } from "../../shared/awardState";
import type { AwardRecord } from "../../shared/tables";
import { IconRow } from "../common/IconRow";
import { GetItemData } from "../goods/awards";
import { ItemClickType, ItemDataType } from "../goods/ItemIconData";
import { showDay, tapDay } from "./DayCard";

/** One of the first six days. */
export class PaydayItem extends IconRow<readonly AwardRecord[]> {
  override Init(com: UiComponent): void {
    super.Init(com);
    com.onClick(this, () => tapDay(this.index + 1));
  }

  override RefreshDataInfo(index: number, awards: readonly AwardRecord[]): void {
    super.RefreshDataInfo(index, awards);
    const state = showDay(this.com, index + 1);
    const record = GetItemData(awards[0], ItemDataType.onLine, true, ItemClickType.NoClick);
    record.isShowSelNode = state === AwardState.Claimed;
    this.icon.SetItemData(record);
  }
}
