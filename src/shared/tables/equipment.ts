import type { AwardRecord, Rows } from "./index";

declare module "./index" {
  interface Tables {
    /** Pieces of equipment, by item. */
    equipConfig: Rows<EquipRow>;
    /** What each level costs, by part and level. */
    equipLevelConfig: Rows<Rows<EquipLevelRow>>;
    /** Common materials by item: the part that each stands for. */
    equipMappingConfig: Rows<{ type: number }>;
    /** Qualities of equipment, from 0 on without gaps. */
    equipQualityConfig: Rows<EquipQualityRow>;
  }
}

export interface EquipRow {
  /** By quality: the number of the attribute's picture, and the attack at level 0. */
  attr: [icon: number, attack: number][];
  /** By quality: the attack that each level adds. */
  qualityUpAttr: number[];
  /** From a quality on: a skill in battle, or values by `AttrID`, for which the skill is a mere text. */
  qualityUp: [quality: number, skill: number, attributes?: [attribute: number, value: number][]][];
}

export interface EquipLevelRow {
  /** From this level to the next. */
  consume: AwardRecord[];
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
