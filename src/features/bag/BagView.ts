/*
 * Shows one bag as a grid of items with a tab for each group. Choosing a tab sets the group,
 * refills the records from `BagModel` and scrolls back to the top; bag events refill them for the
 * group already chosen. The list and `ShowItems` share one array, which is emptied and filled in
 * place, so a refresh is enough to show new contents.
 */
import { CLanguage, GameEvent } from "../../base";
import { UiComponent, UiList, UiText } from "../../engine";
import { TabGroup } from "../../shared/tables/widgets";
import { format } from "../../shared/text";
import { type LoopList, TcBaseView, UITabCustom } from "../../ui";
import { ItemIconLoop } from "../common/ItemIconLoop";
import type { ItemIconData } from "../goods/ItemIconData";
import { BAGMAXCCOUNT, BagModel } from "./BagModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /**
     * The type of the bag to show.
     */
    BagView: number;
  }
}

/** The items of a bag, by group. */
export class BagView extends TcBaseView {
  private bagType = 0;
  private group = 0;
  /**
   * Must stay the same array, since the list got it once through `SetData`.
   */
  private readonly records: ItemIconData[] = [];
  private items!: LoopList<ItemIconData>;

  override OnInitData(): void {
    this.bagType = this.GetViewData<number>()!;
  }

  override InitCell(): void {
    this.SetTitleTxt(CLanguage.GetText("c322"));
    this.items = this.MakeList(this._animNode!.child("ItemList", UiList), ItemIconLoop);
    this.items.SetData(this.records);
    this.items.StartCreate();
    const tabs = BagModel.Ins.GetTabDataList(TabGroup.Bag);
    const bar = this.MakeCell(UITabCustom, this._animNode!.child("Table", UiList), this._viewIns, tabs);
    bar.SetItemClickFun((index) => {
      this.group = tabs[index].config.arg ?? 0;
      this.ShowItems();
      this.items.MoveToIndex(0);
    });
    // Comes last, because the click function needs both `items` and `tabs`.
    bar.ItemSelect(0, null, true);
  }

  override OnEvent(): void {
    // Additions and removals are told once at the end of a frame, so a burst of them rebuilds the
    // list once.
    for (const event of [
      GameEvent.Event_Bag_UpdateBagTypeData,
      GameEvent.Event_Bag_UpdateItem,
      GameEvent.Event_Bag_AddItem,
      GameEvent.Event_Bag_DelItem,
    ] as const) {
      this.AddEvent(event, this, this.ShowItems);
    }
  }

  private ShowItems(): void {
    BagModel.Ins.SetBagGroupItemIconDatas(this.bagType, this.group, this.records);
    this.items.RefreshVirtualList();
    // Counts what the chosen tab shows, not the whole bag.
    const count = this.records.length;
    this._animNode!.child("NumTex", UiText).text = format(CLanguage.GetText("c238"), count, BAGMAXCCOUNT);
    this._animNode!.child("Empty", UiComponent).visible = count === 0;
  }
}
