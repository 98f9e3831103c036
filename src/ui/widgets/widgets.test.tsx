import { beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { EventSystem, GameEvent, glog, RedDotEvent, ResMgr } from "../../base";
import {
  tap,
  type UiButton,
  UiComponent,
  type UiList,
  UiLoader,
  type UiObject,
  UiPackage,
  type UiText,
} from "../../engine";
import { openPackage } from "../../engine/kit/fixture";
import { startUi } from "../fixture";
import { GetImageUrl } from "../images";
import { Button } from "../layout";
import { Tab } from "../layout/tabs";
import { UIMgr } from "../manager/UIMgr";
import { uiPorts } from "../ports";
import { CommonBtn, CommonBtnBg } from "./CommonBtn";
import { CommonProgress, ProgressFillType } from "./CommonProgress";
import { TabLockType, UITabCustomData } from "./TabData";
import { UITabCustom } from "./UITabCustom";

const images = [
  ...Object.values(CommonBtnBg),
  "jinbi",
  "icon_key",
  "heart",
  "ad_shiping",
  "shangdian_btn_mini_lv_shiping",
  "tab_dim",
  "tab_bright",
  "red_dot",
];
let root: UiComponent;

beforeAll(async () => {
  startUi();
  await openPackage(
    "Comm",
    {
      Button: <Button kind="yes" label="own" />,
      Tab: <Tab />,
      Tabs: <list item="Tab" flow="row" width={750} height={78} />,
      Bare: <component />,
    },
    Object.fromEntries(images.map((name) => [name, { page: 0, frame: [0, 0, 40, 40], size: [40, 40] }])),
  );
  ResMgr.SetIcons([...images.map((name) => ({ name, package: "Comm" })), { name: "lost", package: "Lost" }]);
});

beforeEach(() => {
  vi.restoreAllMocks();
  root?.dispose();
  root = UIMgr.Instance.root.addChild(new UiComponent());
});

const make = <T extends UiObject>(name: string) => root.addChild(UiPackage.create("Comm", name) as T);

describe("buttons", () => {
  it.each([
    [CommonBtnBg.miniG, "jinbi", "jinbi", 0.65],
    [CommonBtnBg.midG, "jinbi", "jinbi", 1],
    [CommonBtnBg.miniB, "icon_key", "icon_key", 0.8],
    [CommonBtnBg.shopB, "ui://Comm/heart", "heart", 1],
    [CommonBtnBg.miniY, "ad_shiping", "shangdian_btn_mini_lv_shiping", 1],
  ])("on %s show %s as %s at %s, left of the text", (ground, icon, shown, scale) => {
    const button = make<UiButton>("Button");
    CommonBtn.SetBtn(button, ground, "text", icon);
    const [loader, text] = [button.child("Icon", UiLoader), button.getChild("Txt") as UiText];
    expect([loader.url, loader.scaleX, text.text]).toEqual([`ui://Comm/${shown}`, scale, "text"]);
    expect(loader.x).toBe(text.x - text.width / 2 - (40 * scale) / 2 - 5);
  });

  it("keep what they are not told, and tell what they lack", () => {
    const warn = vi.spyOn(glog, "Warn").mockReturnValue();
    const button = make<UiButton>("Button");
    CommonBtn.SetBtn(button, "", "", "", true);
    CommonBtn.SetBtnTxt(button, "");
    expect([button.getChild("Txt")!.text, button.getChild("RedNode")!.visible]).toEqual(["own", true]);
    CommonBtn.SetBtnState(button, false, true);
    expect([button.greyed, button.getChild("Bg")!.alpha, button.touchable]).toEqual([true, 0.7, true]);
    CommonBtn.SetBtn(make("Bare"), CommonBtnBg.midG, "text", "heart");
    expect(warn).toHaveBeenCalledTimes(3);
  });

  it.each(["12", "立即购买全部礼包"])("keep %s and its icon in their middle", (words) => {
    const button = make<UiButton>("Button");
    CommonBtn.SetBtn(button, CommonBtnBg.midG, words, "jinbi");
    const [icon, text] = [button.child("Icon", UiLoader), button.getChild("Txt") as UiText];
    const free = () => {
      const half = (part: UiObject) => (part.width * part.scaleX) / 2;
      const left = icon.visible ? icon.x - half(icon) : text.x - half(text);
      return [left, button.width - text.x - half(text)].map(Math.round);
    };
    const [left, right] = free();
    expect([left! > 15, left]).toEqual([true, right]);
    for (const isHidden of [true, false]) {
      CommonBtn.HideBtnIcon(button, isHidden);
      expect(free()[0]).toBe(free()[1]);
    }
    expect(free()).toEqual([left, right]);
  });
});

it("images come from the first loaded package that has them", () => {
  const error = vi.spyOn(console, "error").mockReturnValue();
  expect(["heart", "a/b.png", "lost"].map((name) => GetImageUrl(name, false))).toEqual([
    "ui://Comm/heart",
    "a/b.png",
    undefined,
  ]);
  expect(error).not.toHaveBeenCalled();
  ResMgr.SetIcons(
    [...images, "lost"].map((name) => ({ name, package: "Lost" })).concat({ name: "heart", package: "Comm" }),
  );
  expect(GetImageUrl("heart")).toBe("ui://Comm/heart");
});

it("progress pictures fill by value", () => {
  const error = vi.spyOn(console, "error").mockReturnValue();
  const [progress, image] = [new CommonProgress(), new UiLoader()];
  progress.SetValue(1);
  progress.SetProgressImg(image);
  progress.SetFillType(ProgressFillType.Horizontal, 2);
  expect(error.mock.calls.map(([, text]) => text)).toEqual(["进度图未设置！！！", "填充设置有误！！！"]);
  const amounts = [[30, 60], [3, 0], [0.4]].map(([value, max]) => {
    progress.SetValue(value, max);
    return image.fillAmount;
  });
  expect(amounts).toEqual([0.5, 1, 0.4]);
  progress.SetFillType(ProgressFillType.Circle, 3, false);
  expect(image.fill).toEqual({ method: "radial360", origin: 3, clockwise: false });
});

describe("tabs", () => {
  const locked = { isULock: false };
  const bar = (...tabs: Partial<UITabCustomData>[]) => {
    const selected: number[] = [];
    const list = make<UiList>("Tabs");
    const cell = new UITabCustom();
    const data = tabs.map((fields) => Object.assign(new UITabCustomData(), fields));
    cell.InitCell(list, root, data);
    cell.SetItemClickFun((index) => selected.push(index));
    return { cell, list, selected };
  };

  it.each([
    ["open", {}, true],
    ["locked", locked, false],
    ["locked, with a notice", { ...locked, config: { hideType: 0 } }, true],
    ["locked, of the kind that stays", { ...locked, lockType: TabLockType.tip }, true],
    ["hidden by its window", { btnHide: true }, false],
    ["locked but shown by its window", { ...locked, btnHide: false }, true],
  ])("that are %s leave no gap when they hide", (_, fields, shown) => {
    const tab = bar(fields).list.getChildAt(0)!;
    expect([tab.visible, tab.width > 0]).toEqual([shown, shown]);
  });

  it("select by tap and by code", () => {
    const notices: string[] = [];
    EventSystem.AddEvent(GameEvent.Event_FlutterText_Add, notices, (_, text) => notices.push(text));
    const notice = { ...locked, config: { hideType: 0 } };
    const { cell, list, selected } = bar({}, {}, notice, { CanClick: false }, { ...notice, isShow: false });
    const tapTab = (index: number) => tap(list.getChildAt(index)!.localToGlobal(0, 0));
    tapTab(1);
    tapTab(1);
    tapTab(2);
    tapTab(3);
    expect([selected, notices]).toEqual([[1, 3], ["功能暂未开放"]]);
    const bright = () =>
      list.children.map((tab) => ((tab as UiComponent).getChild("BgBright")!.visible ? 1 : 0));
    expect(bright()).toEqual([0, 1, 0, 0, 0]);
    cell.ItemSelect(1);
    cell.ItemSelect(1, null, true);
    cell.ItemSelect(2);
    cell.ItemSelect(4);
    expect([selected, notices.length, bright()]).toEqual([[1, 3, 1, 2], 2, [0, 0, 1, 0, 0]]);
    EventSystem.RemoveCallerEvent(notices);
  });

  it("write their name in the colours of their state, and follow their red dot", () => {
    const nameText: UITabCustomData["config"]["nameText"] = ["name", "111111", "222222", "333333"];
    const { cell, list } = bar({ config: { nameText }, tab1RedDotName: "dot" });
    const tab = list.getChildAt(0) as UiComponent;
    const name = tab.getChild("Name") as UiText;
    const look = () => [name.text, name.color, name.stroke];
    expect(look()).toEqual(["name", "#222222", 0]);
    cell.ItemSelect(0);
    expect([look(), name.strokeColor]).toEqual([["name", "#111111", 6], "#333333"]);
    expect(tab.getChild("Tab1RedDot")!.visible).toBe(false);
    vi.spyOn(uiPorts, "GetRedDotNum").mockReturnValue(1);
    EventSystem.DispatchEvent(RedDotEvent.Reddot_REFRESH_REDDOT);
    expect(tab.getChild("Tab1RedDot")!.visible).toBe(true);
  });

  it("need no bar when only one is open", () => {
    const { cell, list } = bar({}, locked);
    expect([cell.SetActive(), list.visible]).toEqual([1, false]);
    cell.RefShow([new UITabCustomData(), new UITabCustomData()]);
    expect([cell.SetActive(), list.visible]).toEqual([2, true]);
  });
});
