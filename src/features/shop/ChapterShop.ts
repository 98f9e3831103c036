import { UiComponent, UiObject } from "../../engine";
import { AnimHelper, CellNode } from "../../ui";
import type { TeHuiGoodsData } from "./TeHuiGoodsData";
import { TeHuiGoodsItem } from "./TeHuiGoodsItem";

/** The packs of the road, one at a time; the newest first. */
export class ChapterShop extends CellNode {
  private readonly item = new TeHuiGoodsItem();
  private packs: readonly TeHuiGoodsData[] = [];
  private index = 0;

  override OnInitUI(): void {
    this.item.Init(this._cellRoot.child("Pack", UiComponent));
    this._cellRoot.child("leftBtn", UiObject).onClick(this, () => this.Turn(-1));
    this._cellRoot.child("rightBtn", UiObject).onClick(this, () => this.Turn(1));
  }

  /** `isNewest` begins with the last pack, as after an empty road; else the player's place is kept. */
  Show(packs: readonly TeHuiGoodsData[], isNewest: boolean): void {
    this.packs = packs;
    const last = packs.length - 1;
    this.index = isNewest || this.index < 0 ? last : Math.min(this.index, last);
    this._cellRoot.visible = last >= 0;
    // A list keeps the place of what is hidden in it, but not of what has no height.
    const { y, height } = this.item.com;
    this._cellRoot.height = last >= 0 ? y + height : 0;
    this.UpdateView();
  }

  private Turn(step: number): void {
    this.index += step;
    this.UpdateView();
    AnimHelper.PlayItemAnim(this.item.com, 1, 0.94);
  }

  override UpdateView(): void {
    const pack = this.packs[this.index];
    if (pack) this.item.RefreshDataInfo(this.index, pack);
    this._cellRoot.child("leftBtn", UiObject).visible = this.index > 0;
    this._cellRoot.child("rightBtn", UiObject).visible = this.index < this.packs.length - 1;
  }

  override OnReleaseUI(): void {
    this.item.dispose();
  }
}
