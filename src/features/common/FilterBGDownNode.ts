import { Events, stage, UiComponent, UiList, UiLoader, UiObject } from "../../engine";
import { CellNode, GetImageUrl, LoopItemBase, type LoopList } from "../../ui";

/** One choice of a filter. */
export interface FitleItemData {
  /** Its picture; the choice of everything has none. */
  iocnName?: string;
  /** What is filtered by; -1 for everything. */
  index: number;
  /** Grounds while it is chosen, and while it is not. */
  selectName: string;
  noSelectName: string;
  /** Factor on its picture. */
  size?: number;
}

export interface FitleData {
  fitleItemDatas: readonly FitleItemData[];
  AllfitleItemData: FitleItemData;
}

/** Everything. */
export const All = -1;

type Choose = (index: number, sort: number | undefined, showRed: boolean) => void;

class FitleItem extends LoopItemBase<FitleItemData> {
  private data!: FitleItemData;

  override RefreshDataInfo(index: number, data: FitleItemData): void {
    super.RefreshDataInfo(index, data);
    this.data = data;
    const icon = this.com.child("Icon", UiLoader);
    icon.url = (data.iocnName && GetImageUrl(data.iocnName)) || "";
    icon.setScale(data.size ?? 1, data.size ?? 1);
    this.com.child("AllTxt", UiObject).visible = !data.iocnName;
    this.Mark(All);
  }

  Mark(chosen: number): void {
    const { index, selectName, noSelectName } = this.data;
    this.com.child("Bg", UiLoader).url = GetImageUrl(index === chosen ? selectName : noSelectName) ?? "";
  }
}

/** Filters a list, over a `Filter` of the layout. Whoever owns it says what a choice does. */
export class FilterBGDownNode extends CellNode {
  private entries: readonly FitleItemData[] = [];
  private loop!: LoopList<FitleItemData>;
  private choose: Choose | null = null;
  private chosen = All;
  private isOpen = false;

  override InitCell(root: UiComponent, view: UiComponent, data?: FitleData): void {
    super.InitCell(root, view);
    this.entries = data ? [...data.fitleItemDatas, data.AllfitleItemData] : [];
    this.loop = this.MakeList(root.child("DownNode", UiComponent).child("List", UiList), FitleItem);
    this.loop.SetData(this.entries);
    this.loop.SetItemClick((index) => this.FilterClick(this.entries[index].index));
    this.loop.StartCreate(false);
    this.head.onClick(this, (pointer) => {
      pointer.stopPropagation();
      this.SetNodeActive();
    });
    stage.on(Events.Click, this, this.Shut);
    this.Open(false);
  }

  private get head(): UiComponent {
    return this._cellRoot.child("Head", UiComponent);
  }

  SetSelectFun(choose: Choose): void {
    this.choose = choose;
  }

  FilterClick(index: number): void {
    this.chosen = index;
    this.SelectFun(index, undefined, true);
    this.SetNodeActive();
  }

  /** Marks an entry, and tells the owner. */
  SelectFun(index: number, sort?: number, showRed = true): void {
    const entry = this.entries.find((one) => one.index === index);
    for (const item of this.loop.GetItemList()) (item as FitleItem).Mark(index);
    this.head.child("AllTxt", UiObject).visible = index === All;
    this.head.child("Icon", UiLoader).url = (entry?.iocnName && GetImageUrl(entry.iocnName)) || "";
    this.choose?.(index, sort, showRed);
  }

  RestoreSelectFun(): void {
    this.SelectFun(this.chosen);
  }

  /** Opens the choice, or shuts it. */
  SetNodeActive(): void {
    this.Open(!this.isOpen);
  }

  private Shut(): void {
    if (this.isOpen) this.Open(false);
  }

  private Open(open: boolean): void {
    this.isOpen = open;
    this._cellRoot.child("DownNode", UiObject).visible = open;
    this.head.child("Arrow", UiObject).rotation = open ? 0 : 180;
  }

  override OnReleaseUI(): void {
    stage.off(Events.Click, this);
    this.choose = null;
    this.chosen = All;
    this.entries = [];
  }
}
