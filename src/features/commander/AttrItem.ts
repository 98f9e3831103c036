import { CFG } from "../../base";
import { type UiComponent, UiLoader, UiObject } from "../../engine";
import type { AttrID } from "../../shared/attributes";
import { IconName } from "../../shared/icons";
import { format } from "../../shared/text";
import { GetImageUrl } from "../../ui";
import { GetAttrShowStr } from "../goods/attributes";

export interface AttrData {
  id: AttrID;
  curAttr: number;
  /** What the next step adds. */
  nextAttr?: number;
  showPlus?: boolean;
  bgUrl?: string;
}

/** An attribute: its sign and name, how much there is, and how much more the next step brings. */
export class AttrItem {
  private com!: UiComponent;

  InitItem(com: UiComponent): void {
    this.com = com;
  }

  SetItemData({ id, curAttr, nextAttr, showPlus = false, bgUrl = "equip_bg_di03" }: AttrData): void {
    const { name, icon, showType } = CFG.fightAttrConfig[id];
    const write = (field: string, text: string) => {
      this.com.child(field, UiObject).text = text;
    };
    this.com.child("Bg", UiLoader).url = GetImageUrl(bgUrl) ?? "";
    this.com.child("Icon", UiLoader).url = GetImageUrl(format(IconName.equip_attrIcon, icon)) ?? "";
    write("NameTxt", name);
    write("CurTxt", (showPlus ? "+" : "") + GetAttrShowStr(curAttr, showType));
    write("NextTxt", nextAttr ? `+${GetAttrShowStr(nextAttr, showType)}` : "");
    this.com.child("Arrow", UiObject).visible = Boolean(nextAttr);
  }
}
