/*
 * Fills one yield plate of the idle window with its background, icon and amount, as `HangView`
 * hands them over.
 */
import { Language } from "../../base";
import { UiLoader, UiObject } from "../../engine";
import { format } from "../../shared/text";
import { CellNode, GetImageUrl } from "../../ui";
import type { HangWrItemData } from "./HangModel";

/** What a minute yields of one thing. */
export class HangWrItem extends CellNode {
  RefreshDataInfo(index: number, { value, iconUrl }: HangWrItemData): void {
    // Any index but 0 takes the right-hand background, which fits a window with the two plates 0
    // and 1.
    const side = index === 0 ? "left" : "right";
    this._cellRoot.child("Bg", UiLoader).url = GetImageUrl(`guaji_img_shijian_${side}`) ?? "";
    this._cellRoot.child("Icon", UiLoader).url = iconUrl;
    this._cellRoot.child("Count", UiObject).text = format(Language.GetStr("l42"), value);
  }
}
