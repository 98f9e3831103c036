import { CLanguage, glog, LogTag } from "../../base";
import { type UiComponent, UiLoader, type UiObject, UiPackage } from "../../engine";
import { format } from "../../shared/text";
import type { ClientText } from "../../shared/texts";
import { GetImageUrl } from "../images";

/** Grounds of buttons. */
export const CommonBtnBg = {
  midG: "common_btn_tc_lv",
  midY: "common_btn_tc_huang",
  midB: "common_btn_lan_plus",
  maxY: "common_btn_huang_max",
  miniG: "shangdian_btn_mini_lv",
  miniB: "common_btn_mini_lan",
  miniY: "common_btn_mini_huang_175_71",
  shopG: "shangdian_btn_mini_lv",
  shopY: "shangdian_btn_huang_max",
  shopB: "shangdian_btn_lan_max",
  hero_btn_make: "hero_btn_make",
  Green_175_71: "common_btn_mini_lv_175_71",
} as const;

/** On these, icons are drawn smaller. */
const smallGrounds: readonly string[] = [
  CommonBtnBg.miniG,
  CommonBtnBg.miniB,
  CommonBtnBg.miniY,
  CommonBtnBg.shopY,
  CommonBtnBg.shopB,
];
/** By a part of the icon's name; the first that fits counts. */
const smallScales: readonly (readonly [part: string, scale: number])[] = [
  ["jinbi", 0.65],
  ["baoshi", 0.65],
  ["jiejing", 0.65],
  ["shiping", 1],
  ["key", 0.8],
];
/** The advert sign in the size of small buttons. */
const smallAdIcon = "shangdian_btn_mini_lv_shiping";
/** Between icon and text. */
const gap = 5;
/** Free at both ends of a text. */
const margin = 20;
/** How far the text stands right of the middle, beside an icon. */
const besideIcon = 31;

export interface TwoLineBtnData {
  btn: UiComponent;
  bgName?: string;
  /** Address of an image. */
  iconName?: string;
  content1: string;
  content2: string;
  red: boolean;
}

/** Dresses the buttons of any package. What a button lacks is left out. */
export class CommonBtn {
  /** Empty names and texts leave what the package shows. The icon is an image's name or address. */
  static SetBtn(
    btn: UiComponent,
    bgName = "",
    content = "",
    iconName = "",
    red = false,
    isdaptiveValue?: number,
    forceScale?: readonly [x: number, y: number],
  ): void {
    const txt = btn.getChild("Txt");
    if (isdaptiveValue !== undefined) txt?.AdaptiveText(isdaptiveValue);
    if (bgName) this.setBg(btn, bgName);
    if (content) {
      if (txt) write(btn, txt, content);
      else glog.Warn(LogTag.Res, "当前Btn不存再txt.");
    }
    if (iconName) this.setIcon(btn, iconName, smallGrounds.includes(bgName), forceScale);
    this.SetBtnRedNode(btn, red);
  }

  /** A disabled button may still take taps, to say why. */
  static SetBtnState(btn: UiComponent, state: boolean, canTouch = false): void {
    btn.greyed = !state;
    const bg = btn.getChild("Bg");
    if (bg) bg.alpha = state ? 1 : 0.7;
    btn.touchable = state || canTouch;
  }

  static SetBtnTxt(btn: UiComponent, content: string | undefined): void {
    const txt = btn.getChild("Txt") ?? btn.getChild("NumTxt");
    if (txt && content) write(btn, txt, content);
  }

  static SetBtnRedNode(btn: UiComponent, red: boolean): void {
    const redNode = btn.getChild("RedNode");
    if (redNode) redNode.visible = red;
  }

  /** Without its icon a button's text stands in the middle. */
  static HideBtnIcon(btn: UiComponent, hide: boolean): void {
    const icon = btn.child("Icon", UiLoader);
    if (icon.visible !== hide) return;
    icon.visible = !hide;
    const txt = btn.getChild("Txt");
    if (txt) txt.x = btn.width / 2 + (hide ? 0 : besideIcon);
  }

  static SetTwoLineBtn({ btn, bgName, iconName, content1, content2, red }: TwoLineBtnData): void {
    if (bgName) btn.child("Bg", UiLoader).url = GetImageUrl(bgName) ?? "";
    const icon = btn.child("Icon", UiLoader);
    const [line1, line2] = ["btnTxt1", "btnTxt2"].map((name) => btn.getChild(name)!) as [UiObject, UiObject];
    if (iconName) {
      icon.url = iconName;
      if (!icon.visible) line2.x += icon.width / 2;
    } else if (icon.visible) {
      line2.x -= icon.width / 4;
    }
    icon.visible = Boolean(iconName);
    line1.text = content1;
    line2.text = content2;
    this.SetBtnRedNode(btn, red);
  }

  static SetBtnPrice(btn: UiComponent, newPrice: string | number, oldPrice: string | number): void {
    const show = (name: string, key: ClientText, price: string | number) => {
      const txt = btn.getChild(name);
      if (txt) txt.text = format(CLanguage.GetText(key), price);
    };
    show("NumTxt", "c421", newPrice);
    show("OldTxt", "c420", oldPrice);
  }

  private static setBg(btn: UiComponent, bgName: string): void {
    const bg = btn.getChild("Bg");
    if (!(bg instanceof UiLoader)) {
      glog.Warn(LogTag.Res, "当前Btn不存再bg，请检查！！");
      return;
    }
    bg.autoSize = true;
    bg.url = GetImageUrl(bgName) ?? "";
  }

  /** Left of the text. */
  private static setIcon(
    btn: UiComponent,
    iconName: string,
    isSmall: boolean,
    forceScale?: readonly [x: number, y: number],
  ): void {
    const icon = btn.getChild("Icon");
    if (!(icon instanceof UiLoader)) {
      glog.Warn(LogTag.Res, "当前Btn不存再icon.");
      return;
    }
    const url = iconName.includes("ui://") ? iconName : (GetImageUrl(iconName) ?? "");
    const item = UiPackage.parseURL(url)?.item ?? "";
    const small = isSmall && !forceScale ? smallScales.find(([part]) => item.includes(part)) : undefined;
    icon.autoSize = true;
    icon.url = small?.[0] === "shiping" ? (GetImageUrl(smallAdIcon) ?? "") : url;
    const [scaleX, scaleY] = forceScale ?? [small?.[1] ?? 1, small?.[1] ?? 1];
    icon.setScale(scaleX, scaleY);
    const txt = btn.getChild("Txt");
    if (txt) icon.setXY(txt.x - (txt.width * txt.scaleX + icon.width * scaleX) / 2 - gap, txt.y);
  }
}

/** A long text is drawn smaller, within the button. */
function write(btn: UiComponent, txt: UiObject, content: string): void {
  txt.text = content;
  const scale = Math.min(1, (btn.width - 2 * margin) / txt.width);
  txt.setScale(scale, scale);
}
