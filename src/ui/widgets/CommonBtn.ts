import { CLanguage, glog, LogTag } from "../../base";
import { type UiComponent, UiLoader, type UiObject, UiPackage, UiText } from "../../engine";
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
  Blue_175_71: "common_btn_mini_175_71",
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
/** Share of a button's width that stays free at either end. */
const margin = 0.08;
/** Letters do not get smaller. */
const minSize = 18;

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
    outline(btn);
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

  static HideBtnIcon(btn: UiComponent, hide: boolean): void {
    btn.child("Icon", UiLoader).visible = !hide;
    const txt = btn.getChild("Txt");
    if (txt) arrange(btn, txt);
  }

  static SetTwoLineBtn({ btn, bgName, iconName, content1, content2, red }: TwoLineBtnData): void {
    if (bgName) btn.child("Bg", UiLoader).url = GetImageUrl(bgName) ?? "";
    const icon = btn.child("Icon", UiLoader);
    if (iconName) icon.url = iconName;
    icon.visible = Boolean(iconName);
    const [line1, line2] = ["btnTxt1", "btnTxt2"].map((name) => btn.getChild(name)!) as [UiObject, UiObject];
    line1.text = content1;
    line2.text = content2;
    fit(line1, btn.width * (1 - 2 * margin));
    arrange(btn, line2);
    this.SetBtnRedNode(btn, red);
  }

  static SetBtnPrice(btn: UiComponent, newPrice: string | number, oldPrice: string | number): void {
    const show = (name: string, key: ClientText, price: string | number) => {
      const txt = btn.getChild(name);
      if (txt) write(btn, txt, format(CLanguage.GetText(key), price));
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
    outline(btn);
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
    if (txt) arrange(btn, txt);
  }
}

/** The texts that a button may have. */
const captions = ["Txt", "NumTxt", "OldTxt", "btnTxt1", "btnTxt2"];

/** Outlines of texts by a part of the ground's name: the deep tone of its colour. The first that fits counts. */
const inks: readonly (readonly [part: string, color: string])[] = [
  ["huang", "#9f5f13"],
  ["_lv", "#35771c"],
  ["make", "#59288f"],
  ["btn_red", "#991c18"],
  ["_lan", "#1a5995"],
  ["btn_mini_175", "#1a5995"],
];
const greyInk = "#6d6570";

/** Nothing for grounds of other kinds. */
export const inkOn = (ground: string): string | undefined =>
  inks.find(([part]) => ground.includes(part))?.[1];

/** Texts keep their colours on another or a grey ground; their outline has to fit it. */
function outline(btn: UiComponent): void {
  const ground = btn.getChild("Bg");
  const ink = ground instanceof UiLoader ? inkOn(ground.url) : undefined;
  if (!ink) return;
  const color = btn.greyed ? greyInk : ink;
  for (const name of captions) {
    const txt = btn.getChild(name);
    if (txt instanceof UiText) txt.strokeColor = color;
  }
}

function write(btn: UiComponent, txt: UiObject, content: string): void {
  txt.text = content;
  arrange(btn, txt);
}

/** Sets a text in the middle of its button, with the icon on its left; a long one is drawn smaller. */
function arrange(btn: UiComponent, txt: UiObject): void {
  const icon = btn.getChild("Icon");
  const isBeside = icon instanceof UiLoader && icon.visible && icon.url !== "";
  const iconWidth = isBeside ? icon.width * icon.scaleX + gap : 0;
  const width = fit(txt, btn.width * (1 - 2 * margin) - iconWidth);
  txt.x = (btn.width + iconWidth) / 2;
  if (isBeside) icon.setXY(txt.x - (width + icon.width * icon.scaleX) / 2 - gap, txt.y);
}

/** The width that the text takes. */
function fit(txt: UiObject, room: number): number {
  const least = txt instanceof UiText ? minSize / txt.fontSize : 0;
  const scale = Math.min(1, Math.max(least, room / txt.width));
  txt.setScale(scale, scale);
  return txt.width * scale;
}
