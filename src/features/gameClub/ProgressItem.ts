import { CFG, CLanguage } from "../../base";
import { type UiComponent, UiLoader, UiObject, UiProgressBar, UiText } from "../../engine";
import type { AwardRecord } from "../../shared/tables";
import { format } from "../../shared/text";
import { LoopItemBase } from "../../ui";
import { GetItemIconUrl } from "../common/itemImages";
import { ClickItemFunc_New } from "../common/itemTips";
import { GetItemData } from "../goods/awards";
import { GameMomentModel } from "./GameMomentModel";

/** A chest on the way of all claims. The server opens it by itself. */
export class ProgressItem extends LoopItemBase<number> {
  private award!: AwardRecord;

  override Init(com: UiComponent): void {
    super.Init(com);
    com.child("itemIcon", UiLoader).onClick(this, () => ClickItemFunc_New(GetItemData(this.award)));
  }

  override RefreshDataInfo(index: number, point: number): void {
    super.RefreshDataInfo(index, point);
    const model = GameMomentModel.Ins;
    [this.award] = CFG.gameCircleGlobalConfig.chestAwards[index];
    this.com.child("darkNode", UiObject).visible = model.CheckProgressIsGet(index);
    this.com.child("progressText", UiText).text = format(CLanguage.GetText("c431"), point);
    this.com.child("itemCount", UiText).text = `${this.award.count}`;
    this.com.child("itemIcon", UiLoader).url = GetItemIconUrl(GetItemData(this.award)) ?? "";
    this.com.child("slider", UiProgressBar).value = model.GetProgress(index);
  }
}
