// The widgets that show what the game's tables say, dressed by the same code as in the game.
import { CfgMgr, Func, GameConfig, ResMgr } from "../../src/base";
import { Callback, loader, UiComponent, UiList, UiObject, UiPackage, UiText } from "../../src/engine";
import { EquipItemIcon } from "../../src/features/common/EquipItemIcon";
import { ItemIcon } from "../../src/features/common/ItemIcon";
import { GetItemData } from "../../src/features/goods/awards";
import { ItemAnimationType, type ItemIconData, ItemLockType } from "../../src/features/goods/ItemIconData";
import { HeroModel } from "../../src/features/hero/HeroModel";
import { MoneyType } from "../../src/shared/money";
import type { AwardRecord } from "../../src/shared/tables";
import type { IconRecord } from "../../src/shared/tables/files";
import {
  CommonBtn,
  CommonBtnBg,
  GetImageUrl,
  UIOtherTabCustomData,
  UIOtherTabCustomItem,
  UITabCustom,
  UITabCustomData,
  UITabCustomItem,
} from "../../src/ui";

const packages = ["Comm", "Icon", "Gallery"].map((name) => GameConfig.fuiRootPath + name);

/** What the widgets ask the game for: tables, texts, the index of images and their packages. */
export function prepare(done: () => void): void {
  const files = [GameConfig.CLanguagePath.path, GameConfig.FguiIcon2JsonPath.path];
  const read = () => {
    const [texts, icons] = files.map((file) => loader.getRes(file));
    CfgMgr.Ins.AddConfig("CLanguage", texts as never);
    ResMgr.SetIcons(icons as IconRecord[]);
    HeroModel.Ins.InitData();
    UiPackage.load(packages, Callback.make(null, done));
  };
  const loadFiles = () =>
    loader.load(
      files.map((url) => ({ url })),
      Callback.make(null, read),
    );
  CfgMgr.Ins.LoadConfigs(new Func(null, () => CfgMgr.Ins.LoadLaterTables().then(loadFiles)));
}

const { AWARD_ITEM, AWARD_HERO, AWARD_GIFT, AWARD_GOLD, AWARD_DIAMOND } = MoneyType;
const sword: AwardRecord = { type: AWARD_ITEM, id: 20107, count: 1, attr: { 1: 12, 2: 5 } };
const bestSword = { ...sword, id: 20407 };
const hero: AwardRecord = { type: AWARD_HERO, id: 3, count: 15 };

/** Each state of an icon, by its name. */
const icons: Record<string, [AwardRecord, Partial<ItemIconData>?]> = {
  货币: [{ type: AWARD_GOLD, id: 0, count: 125_000 }],
  足够: [
    { type: AWARD_GOLD, id: 0, count: 80 },
    { color: "#6cc43f", MaxCount: 50 },
  ],
  暴击: [{ type: AWARD_DIAMOND, id: 0, count: 50 }, { critical: 25_000 }],
  碎片: [hero],
  整个: [hero, { isShowFag: false, isShowCount: false }],
  角锁: [hero, { isShowLock: true }],
  中锁: [hero, { isShowLock: true, lockType: ItemLockType.MidLock }],
  已选: [hero, { isShowSelNode: true }],
  变暗: [hero, { isDimming: true }],
  红点: [hero, { isShowRed: true }],
  装备: [sword],
  几件: [{ ...sword, count: 3 }],
  上锁: [bestSword, { isShowLock: true }],
  穿着: [bestSword, { isDress: true }],
  新得: [bestSword, { isShowRed: true }],
  材料: [{ type: AWARD_ITEM, id: 30003, count: 24 }],
  礼包: [{ type: AWARD_GIFT, id: 4, count: 1 }],
  闪光: [{ type: AWARD_DIAMOND, id: 0, count: 300 }, { AnimationType: ItemAnimationType.all }],
};

const slots: Record<string, [AwardRecord, Partial<ItemIconData>?]> = {
  槽位: [sword],
  最好: [bestSword],
  选中: [bestSword, { isDimming: true }],
  可升级: [sword, { AnimationType: ItemAnimationType.loop }],
};

const columns = 5;

/** Puts a widget into the next free place of the room, with its name below. */
function place(room: UiComponent, index: number, component: string, name: string): UiComponent {
  const [column, row] = [index % columns, Math.floor(index / columns)];
  const widget = room.addChild(UiPackage.create("Comm", component) as UiComponent);
  widget.name = name;
  widget.setXY(28 + column * 142, 30 + row * 180);
  const label = room.addChild(UiPackage.create("Gallery", "Label") as UiComponent);
  label.child("title", UiText).text = name;
  label.setXY(widget.x - 10, widget.y + 124);
  return widget;
}

export function showIcons(room: UiComponent): void {
  let count = 0;
  for (const [name, [award, state]] of Object.entries(icons)) {
    const icon = ItemIcon.Create();
    icon.InitItem(place(room, count++, "ItemIcon", name));
    icon.SetItemData(Object.assign(GetItemData(award), state));
    icon.SetClickFun(() => {}, null, true);
  }
  count = Math.ceil(count / columns) * columns;
  for (const [name, [award, state]] of Object.entries(slots)) {
    const slot = EquipItemIcon.Create();
    slot.InitItem(place(room, count++, "EquipIcon", name));
    slot.SetItemData(Object.assign(GetItemData(award), state));
  }
}

/** Some widgets stand in a frame with their caption. */
const find = (room: UiComponent, name: string) =>
  [room, ...room.children]
    .flatMap((node) => (node instanceof UiComponent ? [node.getChild(name)] : []))
    .find(Boolean);

/** Buttons of shops, with short and long words; tabs; currencies. */
export function showParts(room: UiComponent): void {
  const button = (name: string) => find(room, name) as UiComponent;
  const { shopY, shopB, miniG, midY, Green_175_71 } = CommonBtnBg;
  CommonBtn.SetBtn(button("gold"), shopY, "1280", "common_huobi_btn_jinbi", true);
  CommonBtn.SetBtn(button("gems"), shopB, "128.5K", "common_huobi_btn_baoshi");
  CommonBtn.SetBtn(button("ad"), miniG, "免费领取", "shangdian_btn_mini_lv_shiping");
  CommonBtn.SetBtn(button("long"), midY, "立即购买全部礼包", "common_huobi_btn_baoshi");
  CommonBtn.SetBtn(button("row"), Green_175_71, "一键领取全部奖励");
  CommonBtn.SetBtnPrice(button("price"), 128, 648);
  CommonBtn.SetBtnPrice(button("dear"), "12800.00", "64800.00");
  const icon = GetImageUrl("common_huobi_btn_baoshi")!;
  for (const [name, iconName, content2] of [
    ["lines", icon, "300"],
    ["linesLong", icon, "1,234,567,890"],
    ["linesPlain", undefined, "今日还剩 2 次"],
  ] as const) {
    CommonBtn.SetTwoLineBtn({
      btn: button(name),
      iconName,
      content1: "刷新",
      content2,
      red: name === "lines",
    });
  }

  const colours = ["ffffff", "d8fff4", "a35a00", "45233f"];
  const tabs = ["普通", "红点", "很长的名字"].map((name) =>
    Object.assign(new UITabCustomData(), { config: { name, nameText: [name, ...colours] } }),
  );
  const bar = new UITabCustom();
  bar.InitCell(room.child("tabs", UiList), room, tabs, UITabCustomItem);
  bar.ItemSelect(0);
  bar.SetTableRed(1, true);
  const locked = [true, false].map((isULock, index) =>
    Object.assign(new UIOtherTabCustomData(), { isULock, btnHide: false, iconName: `第 ${index + 1} 天` }),
  );
  const days = new UITabCustom();
  days.InitCell(room.child("days", UiList), room, locked, UIOtherTabCustomItem as never);
  days.ItemSelect(0);

  for (const [name, image, count] of [
    ["coins", "common_daoju_jinbi", "12.5K"],
    ["stamina", "common_daoju_tili", "58/60"],
  ] as const) {
    const node = button(name).child("BatchingNode", UiObject) as UiComponent;
    node.child("Icon", UiObject).icon = GetImageUrl(image) ?? "";
    node.child("Count", UiObject).text = count;
    node.child("PlusImg", UiObject).visible = name === "stamina";
    node.child("RedNode", UiObject).visible = name === "stamina";
    node.child("Time", UiObject).visible = name === "stamina";
    node.child("Time", UiObject).text = "04:32";
  }
}
