import { Language } from "../../base";
import { UiComponent, UiList, UiLoader, UiObject } from "../../engine";
import { CellNode, type LoopList } from "../../ui";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { GetShangDianImgBx } from "../common/itemImages";
import type { ItemIconData } from "../goods/ItemIconData";
import { ShopModel } from "./ShopModel";

const chests = [1, 2, 3];
/** Awards that a row has room for. */
const awardsInRow = 2;

/** What each chest holds in addition at a level: a row for each. */
export class ChestLevels extends CellNode {
  private awards: LoopList<ItemIconData>[] = [];
  private readonly lists: ItemIconData[][] = [];

  private row(chest: number): UiComponent {
    return this._cellRoot.child(`Awards${chest - 1}`, UiComponent);
  }

  override OnInitUI(): void {
    this.awards = chests.map((chest) =>
      this.MakeList(this.row(chest).child("AwardList", UiList), ItemIconLoop),
    );
    for (const chest of chests) {
      this.row(chest).child("BoxImg", UiLoader).url = GetShangDianImgBx(chest) ?? "";
      this.row(chest).child("NoTips", UiObject).text = Language.GetStr("l23");
    }
  }

  Show(level: number): void {
    ShopModel.Ins.SetBoxUpLevelInfo(level, this.lists);
    for (const [index, chest] of chests.entries()) {
      const extras = this.lists[chest] ?? [];
      this.awards[index].SetData(extras.slice(0, awardsInRow));
      this.awards[index].RefreshVirtualList();
      this.row(chest).child("NoTips", UiObject).visible = extras.length === 0;
    }
  }
}
