import { CLanguage } from "../../base";
import { UiButton, UiComponent, UiText } from "../../engine";
import { format } from "../../shared/text";
import { LoopItemBase } from "../../ui";
import { ItemIcon } from "../common/ItemIcon";
import { GetItemData } from "../goods/awards";
import { ItemDataType } from "../goods/ItemIconData";
import { GetItemNameOrQua, NameOrQuaType } from "../goods/itemNames";
import { type GiftItemData, GiftSelModel } from "./GiftSelModel";

/** A thing to choose, with how many packages are given for it. */
export class GiftItemItem extends LoopItemBase<GiftItemData> {
  private readonly icon = ItemIcon.Create();

  override Init(com: UiComponent): void {
    super.Init(com);
    this.icon.InitItem(com.child("Item", UiComponent));
  }

  override RefreshDataInfo(index: number, data: GiftItemData): void {
    super.RefreshDataInfo(index, data);
    const { com } = this;
    const record = GetItemData(data.con, ItemDataType.offfLine);
    this.icon.SetItemData(record);
    com.child("NameTxt", UiText).text = GetItemNameOrQua(record, NameOrQuaType.name) ?? "";
    com.child("CountTxt", UiText).text = format(CLanguage.GetText("c266"), data.con.count);
    com.child("UseCount", UiText).text = `${data.seriess.length}`;
    const [add, sub] = [com.child("AddBtn", UiButton), com.child("SubBtn", UiButton)];
    add.greyed = GiftSelModel.Ins.left === 0;
    sub.greyed = data.seriess.length === 0;
    add.onClick(this, () => GiftSelModel.Ins.Add(data));
    sub.onClick(this, () => GiftSelModel.Ins.Sub(data));
  }
}
