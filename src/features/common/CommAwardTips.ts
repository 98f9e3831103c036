import { UiLoader, UiText } from "../../engine";
import { CellNode } from "../../ui";
import type { ItemIconData } from "../goods/ItemIconData";
import { GetItemIconUrl } from "./itemImages";

/** Shows beside an advert's button what the advert gives. */
export class CommAwardTips extends CellNode {
  private btnIcon!: UiLoader;
  private btnTxt!: UiText;

  override OnInitUI(): void {
    this.btnIcon = this._cellRoot.child("btnIcon", UiLoader);
    this.btnTxt = this._cellRoot.child("btnTxt", UiText);
  }

  override CellRefresh(record: ItemIconData): void {
    this.btnIcon.url = GetItemIconUrl(record) ?? "";
    this.btnTxt.text = String(record.count ?? 0);
  }
}
