import { CFG } from "../../base";
import { UiList, UiLoader, UiObject } from "../../engine";
import { AwardState } from "../../shared/awardState";
import { MoneyType } from "../../shared/money";
import type { AwardRecord } from "../../shared/tables";
import { type SignInRow, setDays } from "../../shared/tables/signIn";
import { CellNode, GetImageUrl, type LoopList } from "../../ui";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { GetHbConfig, GetHbConfigId, GetItemDatas } from "../goods/awards";
import { ItemClickType, ItemDataType, type ItemIconData } from "../goods/ItemIconData";
import { showDay, tapDay } from "./DayCard";

/** The seventh day, with a chest of its own. */
export class DailySignFreeDayIns extends CellNode {
  private awards!: LoopList<ItemIconData>;

  override OnInitUI(): void {
    this.awards = this.MakeList(this._cellRoot.child("ItemIconList", UiList), ItemIconLoop);
    this._cellRoot.onClick(this, () => tapDay(setDays));
  }

  Show({ awards, adImg }: SignInRow): void {
    const state = showDay(this._cellRoot, setDays, "2");
    this._cellRoot.child("Chest", UiLoader).url = GetImageUrl(`qiandao_model_${adImg}`) ?? "";
    this._cellRoot.child("RewardName", UiObject).text = nameOf(awards[0]);
    const records = GetItemDatas(awards, ItemDataType.onLine, true, ItemClickType.NoClick);
    for (const record of records) record.isShowSelNode = state === AwardState.Claimed;
    this.awards.SetData(records);
    this.awards.RefreshVirtualList();
  }
}

function nameOf({ type, id }: AwardRecord): string {
  if (type === MoneyType.AWARD_HERO) return CFG.heroConfig[id]?.name ?? "";
  if (type === MoneyType.AWARD_ITEM) return CFG.itemConfig[id]?.name ?? "神秘礼物";
  return GetHbConfig(GetHbConfigId(type, id))?.name ?? "";
}
