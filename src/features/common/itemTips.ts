import { CFG, glog } from "../../base";
import type { Point, UiObject } from "../../engine";
import { ItemType } from "../../shared/items";
import { MoneyType } from "../../shared/money";
import { type BaseView, CommItemTipsMgr, UIMgr } from "../../ui";
import { GetItemDatas } from "../goods/awards";
import type { ItemIconData } from "../goods/ItemIconData";

/** Tells in a bubble over an icon what it shows. */
export function ClickItemFunc(icon: UiObject, record: ItemIconData): void {
  const row = record.GetItemConfig();
  if (!row) return;
  const [pivotX, pivotY] = icon.pivotAsAnchor ? [icon.pivotX, icon.pivotY] : [0, 0];
  const top = icon.localToGlobal((0.5 - pivotX) * icon.width, -pivotY * icon.height);
  UIMgr.Instance.OpenWin("ItemTipsWin", [top, row.desc, row.name]);
}

/** What the window of details shows; gifts show their contents too. */
export type ItemDetails = [record: ItemIconData, name: string, desc: string, contents: ItemIconData[]];

export function ClickItemFunc_New(record: ItemIconData): void {
  const row = record.GetItemConfig();
  const contents = giftContents(record);
  if (!row || !contents) return;
  CommItemTipsMgr.Ins.OpenWin([record, row.name, row.desc, contents] satisfies ItemDetails);
}

/** Nothing for a gift that no table fills. */
function giftContents({ moneyType, childId = 0, itemInfo }: ItemIconData): ItemIconData[] | null {
  const isChoice = itemInfo?.config?.type === ItemType.SelGift;
  if (!isChoice && moneyType !== MoneyType.AWARD_GIFT) return [];
  const awards = isChoice ? CFG.pickawardsConfig[childId]?.list : CFG.giftAwardConfig[childId]?.awards;
  if (awards) return GetItemDatas(Object.values(awards));
  glog.Error("未配置礼包IDpickawardsConfig:", childId);
  return null;
}

interface FlyLayer extends BaseView {
  SetAnimeData(records: readonly ItemIconData[], start: Point, end: Point | null): void;
}

/** Lets gold, diamonds and stamina fly to the player's balances. */
export function PlayResAnime(records: readonly ItemIconData[]): void {
  const name = "ResourcesAnimeView";
  const windows = UIMgr.Instance;
  const fly = () => {
    const view = windows.GetWin(name) as FlyLayer | undefined;
    const layer = view?.viewIns;
    if (layer) view.SetAnimeData(records, { x: layer.width / 2, y: layer.height / 3 }, null);
  };
  if (windows.CheckViewIsOpen(name)) fly();
  else windows.OpenWin(name, null, fly);
}
