import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { type UiComponent, type UiObject, UiPackage, UiText } from "../../engine";
import { openPackage } from "../../engine/kit/fixture";
import { SpineAnimMgr, UIMgr } from "../../ui";
import { ItemIcon as IconLayout } from "../../ui/layout";
import pieces from "../../ui/layout/shared.ui";
import { GetItemData } from "../goods/awards";
import { ItemAnimationType, ItemClickType, type ItemIconData, ItemLockType } from "../goods/ItemIconData";
import { HeroState } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";
import { EquipItemIcon } from "./EquipItemIcon";
import { startItems } from "./fixture";
import { ItemIcon } from "./ItemIcon";
import { ItemIconExtends, type ItemIconExtendsType } from "./ItemIconExtends";

const cardLayout = (
  <component>
    <IconLayout name="ItemIcon" />
    <text name="BarTxt" />
    <text name="TopCount" />
    <text name="BomCount" />
    <loader name="TypeIcon" />
    <progress name="ProgressBar" />
    <loader name="TagImg" />
    <loader name="Bg" />
  </component>
);

startItems();
beforeAll(async () => {
  await openPackage("Comm", { ...pieces.components, Card: cardLayout });
});

let item: UiComponent;
let icon: ItemIcon;
beforeEach(() => {
  item = UiPackage.create("Comm", "ItemIcon") as UiComponent;
  icon = ItemIcon.Create();
  icon.InitItem(item);
});
afterEach(() => {
  item.dispose();
  vi.restoreAllMocks();
});

const award = (type: number, id: number, more: Partial<ItemIconData> = {}, attr?: Record<number, number>) =>
  Object.assign(GetItemData({ type, id, count: 5, attr }), more);
const part = (name: string) =>
  (item.getChildByPath(`BatchingNode.${name}`) ?? item.getChild(name)) as UiObject;
const marks = [
  "Level",
  "Frag",
  "Lock",
  "MidLock",
  "SelectNode",
  "LevelTxt",
  "EquipTypeImg",
  "QuaExt",
  "RightImg",
];
const shown = () => marks.filter((name) => part(name).visible).join(" ");

it.each<[string, ItemIconData, string]>([
  ["a currency", award(2, 0), ""],
  ["a hero", award(8, 101), "Level Frag"],
  ["a whole hero", award(8, 101, { isShowFag: false }), "Level"],
  ["a locked hero", award(8, 101, { isShowLock: true }), "Level Lock"],
  [
    "a hero locked in the middle",
    award(8, 101, { isShowLock: true, lockType: ItemLockType.MidLock }),
    "Level Frag MidLock",
  ],
  ["a chosen hero", award(8, 101, { isShowSelNode: true }), "SelectNode"],
  ["a sword", award(6, 20107, {}, { 1: 3, 2: 4 }), "Level LevelTxt EquipTypeImg QuaExt"],
  ["a material", award(6, 30001), "EquipTypeImg"],
  ["a gift pack", award(11, 18), "RightImg"],
])("%s has its marks, whatever the icon showed before", (_, record, visible) => {
  icon.SetItemData(award(8, 101, { isShowLock: true, lockType: ItemLockType.MidLock, isShowSelNode: true }));
  icon.SetItemData(award(6, 20107, {}, { 1: 3, 2: 4 }));
  icon.SetItemData(record);
  expect(shown()).toBe(visible);
});

it.each([
  ["worn", { isDress: true, count: 1 }],
  ["one of several", {}],
])("hides no mark of a locked sword that is %s, and gives way about its middle", (_, state) => {
  icon.SetItemData(award(6, 20107, { isShowLock: true, ...state }, { 1: 3, 2: 4 }));
  const places = [...marks, "Dress", "Count"].map(part).filter(({ visible }) => visible);
  expect(places).toHaveLength(6);
  const box = (mark: UiObject) => {
    // Texts stand at the right end of theirs.
    const width = mark instanceof UiText ? Math.min(mark.width, mark.textWidth) : mark.width;
    return {
      left: mark.x + mark.width - width,
      right: mark.x + mark.width,
      top: mark.y,
      bottom: mark.y + mark.height,
    };
  };
  for (const [index, one] of places.entries())
    for (const other of places.slice(index + 1)) {
      const [a, b] = [box(one), box(other)];
      const isCovered = a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom;
      expect([one.name, other.name, isCovered]).toEqual([one.name, other.name, false]);
    }

  const middle = () => item.localToGlobal(item.width / 2, item.height / 2);
  const before = middle();
  item.setScale(0.8, 0.8);
  expect(middle()).toEqual(before);
});

it("shows the level of several swords right above their number", () => {
  icon.SetItemData(award(6, 20107, {}, { 1: 3, 2: 4 }));
  const [level, count] = [part("LevelTxt"), part("Count")];
  expect([level.x + level.width, level.y + level.height]).toEqual([count.x + count.width, count.y]);
});

it("clears the picture that nobody has, and greys what is chosen or dim", () => {
  icon.SetItemData(award(2, 0, { isDimming: true }));
  expect([part("Icon").icon, part("Quality").color]).toEqual(["ui://P/gold", "#808080"]);
  icon.SetItemData(award(9, 77));
  expect([part("Icon").icon, part("Quality").icon, part("Quality").color]).toEqual(["", "", "#FFFFFF"]);
});

it.each<[Partial<ItemIconData>, string | null]>([
  [{ count: 1 }, null],
  [{ count: 1, color: "#ff0000" }, "1"],
  [{ count: 12345 }, "12.3K"],
  [{ count: 12345, isShowCount: false }, null],
  [{ count: 12, MaxCount: 50 }, "[color=#ffffff]12[/color]/50"],
])("of %j the count reads %j", (more, text) => {
  icon.SetItemData(award(2, 0, more));
  expect(part("Count").visible ? part("Count").text : null).toBe(text);
});

it("widens the field of a long count, and leaves it wide", () => {
  const { width } = part("Count");
  icon.SetItemData(award(2, 0, { count: 123456789, MaxCount: 999999, autoAign: true }));
  const wide = part("Count").width;
  expect(wide).toBeGreaterThan(width);
  icon.SetItemData(award(2, 0, { autoAign: true }));
  expect(part("Count").width).toBe(wide);
});

it("multiplies the winnings of alchemy", () => {
  icon.SetItemData(award(2, 0, { critical: 25000 }));
  expect([part("criticalTxt").text, part("criticalNode").visible]).toEqual(["2.5倍", true]);
  icon.SetItemData(award(2, 0));
  expect([part("criticalTxt").visible, part("criticalNode").visible]).toEqual([false, false]);
});

it.each<[string, ItemIconData, string]>([
  ["worn equipment", award(6, 20107, { itemClickType: ItemClickType.EquipInfo }), "EquipInfoView 2"],
  ["equipment", award(6, 20107), "EquipInfoView 6"],
  ["a material", award(6, 30001), "CommItemTipsView"],
  ["what must not be tapped", award(2, 0, { itemClickType: ItemClickType.NoClick }), ""],
])("a tap on %s opens %j", (_, record, window) => {
  const opened: string[] = [];
  vi.spyOn(UIMgr.Instance, "OpenWin").mockImplementation((name: string, arg: unknown) => {
    const clickType = (arg as unknown[])[1];
    opened.push(typeof clickType === "number" ? `${name} ${clickType}` : name);
  });
  icon.OnClick();
  icon.SetItemData(record);
  icon.OnClick();
  expect(opened.join()).toBe(window);
});

it("lets its owner answer taps, except those that belong to the bag", () => {
  const open = vi.spyOn(UIMgr.Instance, "OpenWin").mockReturnValue();
  const answer = vi.fn();
  icon.SetClickFun(answer, "arg");
  icon.SetItemData(award(6, 20107));
  icon.OnClick();
  expect(answer.mock.calls).toEqual([["arg"]]);
  expect(open).not.toHaveBeenCalled();
  icon.SetItemData(award(6, 20107, { itemClickType: ItemClickType.BagEquipInfo }));
  icon.OnClick();
  expect([answer.mock.calls.length, open.mock.calls.length]).toEqual([1, 1]);
});

it("starts each effect once, and takes them along when its component goes", () => {
  let id = 0;
  const play = vi.spyOn(SpineAnimMgr, "PlaySpAnim").mockImplementation(() => ++id);
  const replay = vi.spyOn(SpineAnimMgr, "Replay").mockReturnValue();
  const remove = vi.spyOn(SpineAnimMgr, "RemoveSp").mockReturnValue();
  const record = award(2, 0, { AnimationType: ItemAnimationType.all });
  for (let time = 0; time < 3; time++) icon.SetItemData(record);
  expect(play.mock.calls.map(([effect]) => effect)).toEqual([40, 41]);
  expect(replay.mock.calls).toEqual([[2], [2]]);
  item.dispose();
  expect(remove.mock.calls).toEqual([[1], [2]]);
  // The same object serves the next component, as new.
  const next = ItemIcon.Create();
  expect([next === icon, next.itemIconData]).toEqual([true, null]);
});

it("stays with its new component when the old one goes", () => {
  icon.Dispose();
  const other = UiPackage.create("Comm", "ItemIcon") as UiComponent;
  icon.InitItem(other);
  item.dispose();
  expect(icon.itemIns).toBe(other);
  other.dispose();
});

it("shows in an equipment slot a ring, and no part for materials", () => {
  const slot = UiPackage.create("Comm", "EquipIcon") as UiComponent;
  const equip = EquipItemIcon.Create();
  equip.InitItem(slot);
  const look = () => [slot.getChild("Quality")!.icon, slot.getChild("EquipTypeImg")!.visible];
  equip.SetItemData(award(6, 20107, {}, { 1: 3, 2: 4 }));
  expect(look()).toEqual(["ui://P/equip_itemExSortBg_3", true]);
  expect(slot.getChild("QuaExt")!.icon).toBe("ui://P/equip_img_itemEx_3");
  equip.SetItemData(award(6, 30001));
  expect(look()).toEqual(["ui://P/equip_itemExSortBg_2", false]);
  equip.Dispose();
  slot.dispose();
});

it.each([
  [
    "gold on a full card",
    award(2, 0, { count: 50000 }),
    0,
    "BarTxt TopCount TypeIcon ProgressBar TagImg",
    "",
  ],
  ["gold on a bare card", award(2, 0, { count: 50000 }), 3, "", ""],
  ["a hero to be found", award(8, 101, { count: 50000 }), 0, "BarTxt TypeIcon TagImg", "locked"],
  ["a hero to be summoned", award(8, 101, { count: 50000 }), 0, "BarTxt TypeIcon", "0/30"],
])("%s shows what belongs to it", (_, record, type: ItemIconExtendsType, visible, progress) => {
  HeroModel.Ins.GetHeroData(101)!.state = progress === "0/30" ? HeroState.Lock_2 : HeroState.Lock_1;
  const card = UiPackage.create("Comm", "Card") as UiComponent;
  const extended = new ItemIconExtends();
  extended.InitItem(card);
  extended.SetItemData(record, type);
  const parts = ["BarTxt", "TopCount", "TypeIcon", "ProgressBar", "TagImg"];
  expect(parts.filter((name) => card.getChild(name)!.visible).join(" ")).toBe(visible);
  expect([card.getChild("BomCount")!.text, card.getChild("BarTxt")!.text]).toEqual(["X50000", progress]);
  card.dispose();
});
