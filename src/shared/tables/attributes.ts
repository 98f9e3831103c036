import type { AttrID } from "../attributes";
import type { Rows } from "./index";

declare module "./index" {
  interface Tables {
    /** A row for every `AttrID`. */
    fightAttrConfig: Rows<AttributeRow>;
    /** Further lines that a hero's level shows. */
    fightAttrShowConfig?: Rows<ShownAttribute>;
  }
}

/** How an attribute's value is shown. */
export enum AttrShowType {
  IntType = 1,
  /** Ten-thousandths, shown in percent. */
  PercentType = 2,
  DecimalType = 3,
}

export interface ShownAttribute {
  name: string;
  showType: AttrShowType;
  /** Fills {0} with the value. */
  attrExtContent?: string;
  /** Images "hero_icon_shuxing_{0}" and "equip_attrIcon_{0}". */
  icon: number;
}

export interface AttributeRow extends ShownAttribute {
  /** The attribute that this one raises. */
  attr: AttrID;
  /** Element, 1 to 6, of the heroes that it counts for. */
  job?: number;
}
