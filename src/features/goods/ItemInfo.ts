import { CFG, glog } from "../../base";
import { ItemPropType } from "../../shared/items";
import type { ItemRow } from "../../shared/tables/items";
import { GetItemInfoToItemData } from "./bagItems";
import type { ItemIconData } from "./ItemIconData";

/** An item of the bag, or one that is only shown. */
export class ItemInfo {
  id = 0;
  config: ItemRow | undefined;
  private properties: Map<number, number> | null = null;
  private icon: ItemIconData | null = null;

  constructor(
    /** The server's id of this one item; null for one that is only shown. */
    readonly series: string | null,
    id: number,
    public count: number,
  ) {
    this.SetId(id);
  }

  SetId(id: number): void {
    if (id === this.id) return;
    this.id = id;
    this.icon = null;
    this.config = CFG.itemConfig[id];
    if (!this.config) glog.Error("itemConfig配表不存在道具", id);
  }

  SetItemProp(type: number, value: number): void {
    this.properties ??= new Map();
    this.properties.set(type, value);
  }

  /** An item without any property is new: of level 1, and of the quality of its kind. */
  GetItemProp(type: number): number | undefined {
    if (this.properties) return this.properties.get(type) ?? 0;
    if (type === ItemPropType.ipEquipLevel) return 1;
    return type === ItemPropType.ipEquipQuality ? this.config?.quality : undefined;
  }

  /** The same record each time, with the present count. */
  GetItemIconData(): ItemIconData {
    this.icon ??= GetItemInfoToItemData(this);
    this.icon.count = this.count;
    return this.icon;
  }
}
