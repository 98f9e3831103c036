import { Language } from "../../base";
import { type UiComponent, UiList, UiText } from "../../engine";
import { LoopItemBase, type LoopList } from "../../ui";
import { ChapterIntroListItem, type ChapterIntroListItemData } from "./ChapterIntroListItem";
import type { ChapterIntroItemData } from "./ChapterIntroModel";

/** A titled part of the introduction, as high as its entries. */
export class ChapterIntroItem extends LoopItemBase<ChapterIntroItemData> {
  private entries!: LoopList<ChapterIntroListItemData>;

  override Init(com: UiComponent): void {
    super.Init(com);
    const list = com.child("List", UiList);
    list.scrollItemToViewOnClick = false;
    list.scrollEnabled = false;
    this.entries = this.MakeList(list, ChapterIntroListItem);
    this.entries.SetOptParentList(this.List.list);
    this.entries.SetData([]);
    this.entries.StartCreate(false);
  }

  override RefreshDataInfo(index: number, row: ChapterIntroItemData): void {
    super.RefreshDataInfo(index, row);
    this.com.child("NameTxt", UiText).text = Language.GetStr(row.txtId);
    this.entries.SetData(row.ids.map((id) => ({ type: row.type, id })));
    this.entries.RefreshVirtualList();
    const { list } = this.entries;
    list.height = list.contentHeight;
    this.com.height = list.y + list.height;
  }
}
