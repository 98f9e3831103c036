import { GameEvent, RedDotEvent } from "../../base";
import { HomeTab } from "../../shared/tables/menus";
import { Reddot_MainRoot } from "../home/Reddot_MainRoot";
import { LotteryModel } from "../lottery/LotteryModel";
import { RedDotHand } from "../reddot/RedDotHand";
import { redDotNode } from "../reddot/redDotNode";
import { type ShopTab, tabRedName } from "./redNames";
import { ShopModel } from "./ShopModel";
import { TeHuiShopModel } from "./TeHuiShopModel";

const counts: Record<ShopTab, () => number> = {
  TeHuiShop: () => TeHuiShopModel.Ins.GetAllRedNum(),
  MainShop: () => ShopModel.Ins.GetReddotNums(),
  Lottery: () => LotteryModel.Ins.GetRedNum(),
  ExchangeShop: () => ShopModel.Ins.GetExchangeShopCanBuy(),
};

/** The badges of the shop's tabs, on the tab of the shop. */
export class Reddot_Shop extends RedDotHand {
  override redDotName = "ShopView";

  override Init(): void {
    const shop = new redDotNode(this.redDotName, Reddot_MainRoot.GetButtomRedNode(HomeTab.Shop));
    for (const [tab, count] of Object.entries(counts))
      new redDotNode(tabRedName(tab as ShopTab), shop, count);
    this.checkOn([
      RedDotEvent.Reddot_Shop_Event,
      GameEvent.Event_Update_Money,
      RedDotEvent.Reddot_Equip_Event,
      GameEvent.Event_Fuben_AllInfo,
    ]);
  }
}
