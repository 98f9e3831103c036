import type { Rows } from "./index";

declare module "./index" {
  interface Tables {
    /** Qualities of equipment, from 0 on without gaps. */
    equipQualityConfig: Rows<EquipQualityRow>;
  }
}

export interface EquipQualityRow {
  /** Cost of the next quality: kind 1 takes the same item, 2 any piece of the part; without one it is the top. */
  consume?: [kind: 1 | 2, quality: number, count: number];
  /** Highest level. */
  levelLimit: number;
  /** Lowest quality to which a piece can be taken back. */
  qualityLimit: number;
  /** Number in images "equip_itemSortBg_{0}" and "equip_img_itemEx_{0}": the first quality of the same colour. */
  qualitySortBg: number;
  /** Banner "equip_qualityBg_{0}". */
  qualityTitle: number;
  /** On the badge; 0 = no badge. */
  qualityValue: number;
}
