import { CFG, GameEvent, GameModelBase, glog, RedDotEvent, Singleton, TimeMgr } from "../../base";
import type { EventName } from "../../base/EventSystem";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { bag } from "../../net/schema/schema.js";
import { RemoveItem } from "../../shared/arrays";
import { BagType, ItemType } from "../../shared/items";
import type { TabGroup } from "../../shared/tables/widgets";
import { GetTabList, type UITabCustomData } from "../../ui";
import { EquipModel } from "../equipment/EquipModel";
import { ItemClickType, type ItemIconData } from "../goods/ItemIconData";
import { ItemInfo } from "../goods/ItemInfo";
import { GetItemMainType } from "../goods/itemNames";
import { Reddot_BagTab } from "./Reddot_BagTab";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** The whole of a bag is new. */
    Event_Bag_UpdateBagTypeData: [bagType: number];
    Event_Bag_UpdateItem: [bagType: number];
    Event_Bag_UpdateItemProperty: [type: number, series: string];
  }
}

/** What the bag window shows as its capacity. */
export const BAGMAXCCOUNT = 1000;

/** In `GetBagBagGroupDatas`: every item that belongs to a group at all. */
const allGroups = 0;

/** The player's items, as the server has told them: by series, by item and by bag. */
export class BagModel extends GameModelBase {
  private readonly items = new Map<string, ItemInfo>();
  private readonly bags = new Map<number, string[]>();
  private readonly seriesOf = new Map<number, string[]>();
  /** Told once at the end of the frame, however many items have changed in it. */
  private readonly waiting = new Set<EventName>();
  /** Kinds of items that can ask for attention. */
  private readonly redChecks: Readonly<Record<number, ((itemId: number) => boolean) | undefined>> = {
    [ItemType.SelGift]: () => this.CheckGiftSelRed(),
    [ItemType.ComMat]: (itemId) => this.CheckComMatRed(itemId),
  };

  static get Ins(): BagModel {
    return Singleton(BagModel);
  }

  override OnInit(): void {
    super.OnInit();
    const socket = MainSocket.Ins;
    socket.listen(MsgId.bagList, this.SBagItemList, this);
    socket.listen(MsgId.bagAddItem, this.SAddItem, this);
    socket.listen(MsgId.bagDelItem, this.SDelItem, this);
    socket.listen(MsgId.bagChangeItem, this.SChangeItem, this);
  }

  override OnPlayerInit(): void {
    TimeMgr.frameLoop(1, this, this.LastRefItem);
  }

  override Clear(): void {
    super.Clear();
    this.items.clear();
    this.bags.clear();
    this.seriesOf.clear();
    TimeMgr.clear(this, this.LastRefItem);
  }

  private LastRefItem(): void {
    for (const event of this.waiting) this.DispatchEvent(event);
    this.waiting.clear();
  }

  // What the server tells

  SBagItemList({ bagType, items }: bag.SBagItemList): void {
    for (const series of this.bags.get(bagType)?.slice() ?? []) this.remove(bagType, series);
    if (bagType === BagType.CommanderEquip) EquipModel.Ins.ClearEquip();
    for (const item of items) this.AddItem(bagType, item);
    this.DispatchEvent(GameEvent.Event_Bag_UpdateBagTypeData, bagType);
  }

  SAddItem({ bagType, item }: bag.SAddItem): void {
    if (!item) return;
    this.AddItem(bagType, item);
    this.later(GameEvent.Event_Bag_AddItem, GameEvent.Event_Bag_Update, RedDotEvent.Reddot_Equip_Event);
  }

  SDelItem({ bagType, series }: bag.SDelItem): void {
    const item = this.items.get(series);
    this.remove(bagType, series);
    if (item && bagType === BagType.CommanderEquip) EquipModel.Ins.RemoveEquipData(item);
    this.later(GameEvent.Event_Bag_DelItem, GameEvent.Event_Bag_Update);
    this.DispatchEvent(RedDotEvent.Reddot_Equip_Event);
  }

  SChangeItem({ bagType, item }: bag.SChangeItem): void {
    if (item && this.items.has(item.series)) {
      this.keep(item);
      this.UpdateItemProp(item);
    }
    this.DispatchEvent(GameEvent.Event_Bag_UpdateItem, bagType);
    this.later(GameEvent.Event_Bag_Update);
    this.DispatchEvent(RedDotEvent.Reddot_Equip_Event);
  }

  private AddItem(bagType: number, item: bag.Item): void {
    const info = this.keep(item);
    this.UpdateItemProp(item);
    list(this.bags, bagType, item.series);
    if (bagType === BagType.CommanderEquip) EquipModel.Ins.SetEquipData(info);
  }

  /** One record for each series, listed under the item that it is now. */
  private keep({ series, id, count }: bag.Item): ItemInfo {
    const info = this.items.get(series) ?? new ItemInfo(series, id, count);
    this.items.set(series, info);
    if (info.id !== id) unlist(this.seriesOf, info.id, series);
    info.SetId(id);
    info.count = count;
    list(this.seriesOf, id, series);
    return info;
  }

  private UpdateItemProp({ series, prop }: bag.Item): void {
    const info = this.items.get(series);
    for (const { type, value } of info ? prop : []) {
      const isNew = info!.GetItemProp(type) !== value;
      if (isNew) {
        this.DispatchEvent(GameEvent.Event_UpdateAttr);
        this.DispatchEvent(GameEvent.Event_Bag_UpdateItemProperty, [type, series]);
      }
      info!.SetItemProp(type, value);
    }
  }

  /** An item that moves may lie in its new bag already. */
  private remove(bagType: number, series: string): void {
    unlist(this.bags, bagType, series);
    const item = this.items.get(series);
    if (!item || [...this.bags.values()].some((bag) => bag.includes(series))) return;
    this.items.delete(series);
    unlist(this.seriesOf, item.id, series);
  }

  private later(...events: EventName[]): void {
    for (const event of events) this.waiting.add(event);
  }

  // What the player asks for

  /** `count` is a multiple of what one use takes. */
  CConsumePackage(id: number, count: number): void {
    MainSocket.Ins.sendOnce(MsgId.bagConsumePackage, { id, count });
  }

  // Items

  GetItemInfoData(series: string | null | undefined): ItemInfo | undefined {
    return this.items.get(series ?? "");
  }

  /** Series ids of the item's stacks; nothing without any. */
  GetItemIdData(itemId: number): readonly string[] | undefined {
    return this.seriesOf.get(itemId);
  }

  /** How many the player has of an item, in all stacks. */
  GetItemIdDataCount(itemId: number): number {
    return this.infos(this.seriesOf.get(itemId)).reduce((sum, { count }) => sum + count, 0);
  }

  /** Series ids in the order in which they came. */
  GetBagTypeData(bagType: number): readonly string[] | undefined {
    return this.bags.get(bagType);
  }

  /** `mainTypeMask` has a bit for each `ItemMainType`. */
  GetBagTypeItemInfo(bagType: number, mainTypeMask: number): ItemInfo[] {
    return this.infos(this.bags.get(bagType)).filter(({ config }) => {
      const mainType = config && GetItemMainType(config.type);
      return mainType !== undefined && (mainTypeMask & (1 << mainType)) !== 0;
    });
  }

  private infos(series: readonly string[] = []): ItemInfo[] {
    return series.flatMap((id) => this.items.get(id) ?? []);
  }

  // The bag window

  /** Items of one tab; nothing before the server has told of the bag. */
  GetBagBagGroupDatas(bagType: number, bagGroup: number): ItemInfo[] | undefined {
    const bag = this.bags.get(bagType);
    return (
      bag &&
      this.infos(bag).filter(({ config }) => {
        const group = config?.bagGroup;
        return group !== undefined && (bagGroup === allGroups || group === bagGroup);
      })
    );
  }

  /** Fills the list anew. */
  SetBagGroupItemIconDatas(bagType: number, bagGroup: number, records: ItemIconData[] = []): ItemIconData[] {
    records.length = 0;
    for (const item of this.GetBagBagGroupDatas(bagType, bagGroup) ?? []) {
      const record = item.GetItemIconData();
      const needsAttention = this.redChecks[item.config!.type];
      if (needsAttention) record.isShowRed = needsAttention(item.id);
      record.itemClickType = ItemClickType.BagView_On;
      records.push(record);
    }
    return records;
  }

  CheckBagGroupRed(bagType: number, bagGroup: number): number {
    for (const { id, config } of this.infos(this.bags.get(bagType))) {
      if (!config) glog.Error("未找到道具Id", id);
      else if (config.bagGroup === undefined || (bagGroup !== allGroups && config.bagGroup !== bagGroup))
        continue;
      else if (this.redChecks[config.type]?.(id)) return 1;
    }
    return 0;
  }

  /** Whether there are enough for one use. */
  CheckComMatRed(itemId: number): boolean {
    const row = CFG.craftItemConfig[itemId];
    if (!row) glog.Error("craftItemConfig不存在道具ID", itemId);
    return row !== undefined && this.GetItemIdDataCount(itemId) >= row.count;
  }

  CheckGiftSelRed(): boolean {
    return true;
  }

  GetTabDataList(tabConfigId: TabGroup): UITabCustomData[] {
    const tabs = GetTabList(tabConfigId);
    for (const tab of tabs)
      tab.tab1RedDotName = Reddot_BagTab.GetBagGroupRedName(tab.config.arg ?? allGroups);
    return tabs;
  }
}

/** Adds the series to a list of the map, once. */
function list(lists: Map<number, string[]>, key: number, series: string): void {
  const present = lists.get(key);
  if (!present) lists.set(key, [series]);
  else if (!present.includes(series)) present.push(series);
}

function unlist(lists: Map<number, string[]>, key: number, series: string): void {
  RemoveItem(lists.get(key) ?? [], (other) => other === series);
}
