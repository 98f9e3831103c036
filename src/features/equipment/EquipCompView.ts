import { GameEvent, Language } from "../../base";
import { Ease, UiComponent, UiList, UiLoader, UiObject, UiText } from "../../engine";
import { IconName } from "../../shared/icons";
import { format } from "../../shared/text";
import {
  AddNotify_C,
  AnimHelper,
  BaseView,
  BottomNode,
  CommonBtn,
  DualConfirmationView,
  GetImageUrl,
  type LoopList,
  SetDimming,
  UIMgr,
} from "../../ui";
import { BagModel } from "../bag/BagModel";
import { All, FilterBGDownNode } from "../common/FilterBGDownNode";
import { ItemIcon } from "../common/ItemIcon";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { GetItemInfoToItemData } from "../goods/awards";
import { ItemClickType, type ItemIconData } from "../goods/ItemIconData";
import { GetEquipPartType, GetItemMainType, ItemMainType } from "../goods/itemNames";
import { CompSort, EquipCompModel } from "./EquipCompModel";
import { PropertyNode } from "./PropertyNode";

/** Places of the materials. */
const places = [0, 1] as const;
/** Under one place, and under two. */
const grounds = ["equip_img_fangkuai_04", "equip_img_fangkuai_02"];
const flight = 0.2;

/** Joins pieces by hand: one that rises, and what goes into it. */
export class EquipCompView extends BaseView {
  protected override _playOpenAnim = true;
  /** Series of the piece that rises, and of what is added; empty for none. */
  private main = "";
  private materials = ["", ""];
  /** Part that the list shows while no piece is chosen. */
  private part = All;
  private canOneKey = false;
  private isFlying = false;
  private records: ItemIconData[] = [];
  private list!: LoopList<ItemIconData>;
  private property!: PropertyNode;
  private filter!: FilterBGDownNode;
  private readonly icons = new Map<string, ItemIcon>();
  /** Where the materials lie when there are two places. */
  private materialX = 0;

  override InitCell(): void {
    const node = this._node!;
    const bottom = this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns);
    bottom.CellRefresh("EquipCompView");
    bottom.SetListVisible(false);
    this.materialX = this.matNode.x;
    this.property = this.MakeCell(PropertyNode, node.child("PropertyNode", UiComponent), this._viewIns);
    const filter = node.child("FilterNode", UiComponent);
    const parts = EquipCompModel.Ins.GetFilterBGDownList();
    this.filter = this.MakeCell(FilterBGDownNode, filter, this._viewIns, parts);
    this.filter.SetSelectFun((part) => {
      this.part = part;
      this.ShowList();
      this.list.MoveToIndex(0);
    });
    this.list = this.MakeList(node.child("EquipList", UiList), ItemIconLoop);
    this.list.SetItemClick((index, row) => this.Choose(index, row));
    this.list.SetData([]);
    this.list.StartCreate();
    this.Refresh();
  }

  override OnBtnClick(): void {
    this._viewIns.child("CompBtn", UiObject).onClick(this, this.Compose);
    this.oneKeyBtn.onClick(this, this.ComposeAll);
    this.icon("MainSlot").SetClickFun(() => this.CancelMain());
    for (const place of places) this.icon(`Slot${place}`).SetClickFun(() => this.CancelMaterial(place));
  }

  override OnEvent(): void {
    for (const event of [
      GameEvent.Event_Bag_UpdateBagTypeData,
      GameEvent.Event_Bag_AddItem,
      GameEvent.Event_Bag_DelItem,
      GameEvent.Event_Bag_UpdateItem,
    ] as const) {
      this.AddEvent(event, this, this.Refresh);
    }
  }

  override OnEnable(): void {
    this.Refresh();
  }

  private get matNode(): UiComponent {
    return this._node!.child("MatNode", UiComponent);
  }

  private get oneKeyBtn(): UiComponent {
    return this._node!.child("OneKeyBtn", UiComponent);
  }

  /** Each stands in the layout under its name; those of materials in their own node. */
  private icon(name: string): ItemIcon {
    let icon = this.icons.get(name);
    if (!icon) {
      icon = ItemIcon.Create();
      const holder = this._node!.getChild(name) ? this._node! : this.matNode;
      icon.InitItem(holder.child(name, UiComponent));
      this.icons.set(name, icon);
    }
    return icon;
  }

  private get isComplete(): boolean {
    const count = this.materials.filter(Boolean).length;
    return this.main !== "" && count >= EquipCompModel.Ins.GetEquipMatCount(this.main);
  }

  // The list

  /** The bag has changed. What is gone from it is no longer chosen. */
  private Refresh(): void {
    this.canOneKey = EquipCompModel.Ins.CanOneKeyComp();
    if (this.main && !BagModel.Ins.GetItemInfoData(this.main)) this.main = "";
    const rules = EquipCompModel.Ins;
    this.materials = this.materials.map((series) =>
      this.main && series && BagModel.Ins.GetItemInfoData(series) && rules.CanCmopEquip(this.main, series)
        ? series
        : "",
    );
    this.UpdateView();
  }

  private UpdateView(): void {
    this.ShowSlots();
    this.ShowList();
  }

  /** Without a chosen piece what can rise comes first, with one what serves for it. */
  private ShowList(): void {
    const rules = EquipCompModel.Ins;
    const { main, isComplete } = this;
    const part = main ? this.PartOfMain() : this.part === All ? undefined : this.part;
    this.records = rules.GetCompEquipItems(ItemClickType.NoInfo, part);
    if (main) {
      rules.GetEquipItemIconDatasSort(this.records, CompSort.Select, main);
      for (const record of this.records) {
        record.isShowSelNode = [main, ...this.materials].includes(record.series ?? "");
        if (isComplete && !record.isShowSelNode) record.isDimming = true;
      }
    } else {
      rules.GetCompEquipsNum(this.records);
      rules.GetMatLock(this.records, true);
      const sort = part === undefined ? CompSort.All : CompSort.SelectPart;
      rules.GetEquipItemIconDatasSort(this.records, sort, "", part);
    }
    this.list.SetData(this.records);
    this.list.RefreshVirtualList();
    SetDimming(this._node!.child("ListBg", UiObject), isComplete);
  }

  private PartOfMain(): number {
    return BagModel.Ins.GetItemInfoData(this.main)?.config?.type ?? 0;
  }

  /** A tap on a row: chooses it, or takes it back. */
  private Choose(index: number, row: UiObject): void {
    const record = this.records[index];
    const series = record?.series;
    if (!series || this.isFlying) return;
    if (series === this.main) this.CancelMain();
    else if (this.materials.includes(series)) this.CancelMaterial(this.materials.indexOf(series));
    else if (!record.isDimming && !this.isComplete) {
      if (this.main) this.ChooseMaterial(series, row);
      else this.ChooseMain(record, row);
    }
  }

  private ChooseMain({ series, itemInfo }: ItemIconData, row: UiObject): void {
    if (GetItemMainType(itemInfo?.config?.type ?? 0) !== ItemMainType.Equip) return;
    if (EquipCompModel.Ins.IsMaxQua(series!)) {
      AddNotify_C(Language.GetStr("l123"));
      return;
    }
    const from = row.localToGlobal();
    this.main = series!;
    this.UpdateView();
    this.list.MoveToIndex(0);
    this._viewIns.getTransition("PlayConsAnim")?.play();
    this._viewIns.getTransition("FrameNodeAnim")?.play();
    this.Fly("MainSlot", from);
  }

  private ChooseMaterial(series: string, row: UiObject): void {
    const place = this.materials.indexOf("");
    if (place < 0) return;
    const from = row.localToGlobal();
    this.materials[place] = series;
    this.UpdateView();
    if (this.isComplete) this._viewIns.getTransition("CompBtnAnim")?.play();
    this.Fly(`Slot${place}`, from);
  }

  /** From the row to the place where it stands already. */
  private Fly(name: string, from: { x: number; y: number }): void {
    const { itemIns } = this.icon(name);
    const end = { x: itemIns.x, y: itemIns.y };
    this.isFlying = true;
    const start = itemIns.parent!.globalToLocal(from.x, from.y);
    AnimHelper.PlayPos2Anime(itemIns, start, end, 0, flight, Ease.linear, () => {
      this.isFlying = false;
    });
  }

  private CancelMain(): void {
    this.main = "";
    this.materials = ["", ""];
    this.UpdateView();
  }

  private CancelMaterial(place: number): void {
    this.materials[place] = "";
    this.UpdateView();
  }

  // The chosen pieces

  private ShowSlots(): void {
    const { main, isComplete } = this;
    const node = this._node!;
    const rules = EquipCompModel.Ins;
    const hasMain = main !== "";
    this.ShowSlot("MainSlot", main);
    for (const place of places) this.ShowSlot(`Slot${place}`, this.materials[place]);
    this._viewIns.child("CompBtn", UiObject).visible = isComplete;
    for (const name of ["FrameNode", "NameTxt", "NeedNode", "NextSlot", "MatNode"])
      node.child(name, UiObject).visible = hasMain;
    node.child("HintTxt", UiObject).visible = !hasMain;
    this.property.SetActive(hasMain);
    this.filter.SetActive(!hasMain);
    CommonBtn.SetBtnState(this.oneKeyBtn, !hasMain && this.canOneKey, true);
    if (!hasMain) return;
    this.ShowPlaces();
    this.ShowNeed();
    node.child("NameTxt", UiText).text = rules.GetEquipName(main);
    const next = rules.GetNextQuaItemInfo(main)!;
    this.icon("NextSlot").SetItemData(GetItemInfoToItemData(next, ItemClickType.PreviewEquipInfo));
    const gains = rules.GetPropertyNodeData(main);
    if (gains) this.property.Show(gains);
  }

  private ShowSlot(name: string, series: string): void {
    const item = BagModel.Ins.GetItemInfoData(series);
    const icon = this.icon(name);
    icon.SetActive(item !== undefined);
    if (item) icon.SetItemData(GetItemInfoToItemData(item, ItemClickType.NoInfo));
  }

  /** What the empty places wait for. A single one stands in the middle. */
  private ShowPlaces(): void {
    const wanted = EquipCompModel.Ins.GetCompMats(this.main);
    const { matNode } = this;
    matNode.child("MatBg", UiLoader).url = GetImageUrl(grounds[wanted.length > 1 ? 1 : 0]) ?? "";
    for (const place of places) {
      const icon = this.icon(`Place${place}`);
      icon.SetActive(place < wanted.length && this.materials[place] === "");
      if (wanted[place]) icon.SetItemData(wanted[place]);
    }
    const [first, second] = places.map((place) => this.icon(`Place${place}`).itemIns);
    matNode.x = this.materialX + (wanted.length > 1 ? 0 : (second.x - first.x) / 2);
  }

  private ShowNeed(): void {
    const [text, part] = EquipCompModel.Ins.GetCompEquipMatData(this.main);
    const node = this._node!.child("NeedNode", UiComponent);
    const field = node.child("NeedTxt", UiText);
    field.text = text;
    const icon = node.child("PartIcon", UiLoader);
    icon.visible = part !== undefined;
    if (part === undefined) return;
    icon.url = GetImageUrl(format(IconName.equip_itemSort, GetEquipPartType(part))) ?? "";
    icon.x = (node.width + field.textWidth) / 2 + 6;
  }

  // Composing

  private Compose(): void {
    const chosen = [this.main, ...this.materials].flatMap(
      (series) => BagModel.Ins.GetItemInfoData(series) ?? [],
    );
    const start = () => {
      this.OpenAnim(
        "EquipCompAnimView",
        chosen.map((item) => GetItemInfoToItemData(item, ItemClickType.NoInfo)),
      );
      this.CancelMain();
    };
    const isPrecious = chosen.slice(1).some(({ config }) => (config?.sLevel ?? 0) > 0);
    if (isPrecious) DualConfirmationView(Language.GetStr("l190"), "材料中包含S级装备，是否消耗掉它?", start);
    else start();
  }

  private ComposeAll(): void {
    if (this.main) AddNotify_C(Language.GetStr("l126"));
    else if (!this.canOneKey) AddNotify_C(Language.GetStr("l125"));
    else this.OpenAnim("OneCompAnimView");
  }

  /** This window makes room for the show. */
  private OpenAnim(name: "EquipCompAnimView" | "OneCompAnimView", records?: ItemIconData[]): void {
    const show = (isShown: boolean) => () => UIMgr.Instance.ShowView("EquipCompView", isShown);
    UIMgr.Instance.OpenWin(name, records, show(false), show(true));
  }

  override OnReleaseUI(): void {
    this.icons.clear();
  }
}
