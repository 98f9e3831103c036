import { GameModelBase, Singleton } from "../../base";
import type { ItemInfo } from "../goods/ItemInfo";

/** What a piece can do from a quality on. */
export interface EquipSkillItemData {
  isUnlock: boolean;
  quality: number;
  desTxt: string;
}

/** By what the spare pieces are sorted first. */
export enum EquipSort {
  Quality = 0,
  Level = 1,
  Part = 2,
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

  /** Attack of all worn pieces. */
  GetEquipFightValue(): number {
    return 0;
  }

  /** Pieces that nobody wears. */
  GetBagEquipItems(_sort: EquipSort): ItemInfo[] {
    return [];
  }

  /** What stands in for pieces when they are joined. */
  GetBagCommMatItemsSort(): ItemInfo[] {
    return [];
  }

  /** Puts a piece on. */
  CTakeOn(_series: string): void {}
}
