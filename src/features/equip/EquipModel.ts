import { GameModelBase, Singleton } from "../../base";
import type { ItemInfo } from "../goods/ItemInfo";

/** What a piece can do from a quality on. */
export interface EquipSkillItemData {
  isUnlock: boolean;
  quality: number;
  desTxt: string;
}

/** The player's equipment. */
export class EquipModel extends GameModelBase {
  static get Ins(): EquipModel {
    return Singleton(EquipModel);
  }

  /** What is worn, by part. */
  GetUsingEquip(): ItemInfo[] {
    return [];
  }

  GetEquipSkillInfo(_piece: ItemInfo): EquipSkillItemData[] {
    return [];
  }
}
