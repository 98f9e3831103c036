import { CFG } from "../../base";
import type { AttrID } from "../../shared/attributes";
import { AttrShowType } from "../../shared/tables/attributes";

/** A value as the player reads it: percentages with as many digits as they need, three at most. */
export function GetAttrShowStr(value: number, showType: AttrShowType): string {
  return showType === AttrShowType.PercentType ? `${Number((value / 100).toFixed(3))}%` : String(value);
}

/** A value to calculate with: ten-thousandths become a share. */
export const GetAttrValue = (attrId: AttrID, value = 0): number =>
  GetAttrSumNum([CFG.fightAttrConfig[attrId].showType, value]);

export function GetAttrSumNum([showType, value = 0]: readonly [AttrShowType, number | undefined]): number {
  return showType === AttrShowType.PercentType ? Number((value / 10000).toFixed(4)) : value;
}
