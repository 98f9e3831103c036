import { GameEvent, RedDotEvent } from "../../base";
import { HomeTab } from "../../shared/tables/menus";
import { Reddot_MainRoot } from "../home/Reddot_MainRoot";
import { LotteryModel } from "../lottery/LotteryModel";
import { RedDotHand } from "../reddot/RedDotHand";
import { redDotNode } from "../reddot/redDotNode";
import { ShopModel } from "./ShopModel";
import { TeHuiShopModel } from "./TeHuiShopModel";

/** What the tabs of the shop show, from the left. */
export const shopTabs = ["Lottery", "TeHuiShop", "MainShop", "ExchangeShop"] as const;
type ShopTab = (typeof shopTabs)[number];

const counts: Record<ShopTab, () => number> = {
  TeHuiShop: () => TeHuiShopModel.Ins.GetAllRedNum(),
  MainShop: () => ShopModel.Ins.GetReddotNums(),
  Lottery: () => LotteryModel.Ins.GetRedNum(),
  ExchangeShop: () => ShopModel.Ins.GetExchangeShopCanBuy(),
};

/** The badges of the shop's tabs, on the tab of the shop. */
export class Reddot_Shop extends RedDotHand {
  override redDotName = "ShopView";

  /** The badge of a tab. */
  static GetChildRedName(tab: ShopTab): string {
    return `RedDotShop${tab}`;
  }

  override Init(): void {
    const shop = new redDotNode(this.redDotName, Reddot_MainRoot.GetButtomRedNode(HomeTab.Shop));
    for (const [tab, count] of Object.entries(counts))
      new redDotNode(Reddot_Shop.GetChildRedName(tab as ShopTab), shop, count);
    this.checkOn([
      RedDotEvent.Reddot_Shop_Event,
      GameEvent.Event_Update_Money,
      RedDotEvent.Reddot_Equip_Event,
      GameEvent.Event_Fuben_AllInfo,
    ]);
  }
}
