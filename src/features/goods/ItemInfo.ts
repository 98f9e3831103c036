import { CFG, glog } from "../../base";
import type { ItemRow } from "../../shared/tables/items";

export enum ItemPropType {
  ipEquipLevel = 1,
  ipEquipQuality = 2,
}

/** An item of the bag, or one that is only shown. */
export class ItemInfo {
  readonly config: ItemRow | undefined;
  private properties: Map<number, number> | null = null;

  constructor(
    /** The server's id of this one item; null for one that is only shown. */
    readonly series: string | null,
    readonly id: number,
    public count: number,
  ) {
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
}
