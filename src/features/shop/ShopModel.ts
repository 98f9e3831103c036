import {
  CFG,
  CfgHelp,
  GameEvent,
  GameModelBase,
  glog,
  Language,
  ports,
  RedDotEvent,
  Singleton,
} from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { hero, store } from "../../net/schema/schema.js";
import { MoneyType } from "../../shared/money";
import { isAd, ShopType } from "../../shared/shop";
import type { GoodsRow } from "../../shared/tables/shop";
import { TabGroup } from "../../shared/tables/widgets";
import { AddNotify_C, GetTabList, type UITabCustomData } from "../../ui";
import { CheckConsume, ShowBuyBox } from "../common/MoneyHelp";
import { GetMainMenuIsOpen, IsShield, IsShieldAd, IsShieldAdAndRecharge } from "../common/unlocks";
import { GetItemData, GetItemDatas } from "../goods/awards";
import type { ItemIconData } from "../goods/ItemIconData";
import { HeroState } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";
import { HomeNews, News } from "../home/HomeNews";
import { GSdk } from "../platform/GSdk";
import { BuyType } from "./BuyData";
import type { GoodsData } from "./GoodsData";
import { Reddot_Shop, shopTabs } from "./Reddot_Shop";
import { RefShop, ShopBase } from "./ShopBase";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_Shop_Update: [shopType?: number];
    /** Level, experience or keys of the hero chests. */
    Event_ShopBox_Update: [];
    Reddot_Shop_Event: [];
    Reddot_BossFightShop: [shopType: number];
  }
}

const exchangeShops = [ShopType.ExchangeShop];

/** What the shops sell, how often the player has bought it, and what opens the hero chests. */
export class ShopModel extends GameModelBase {
  /** Of the chests; none before the server has told it. */
  boxLevel: number | undefined;
  boxExp: number | undefined;
  private readonly shops = new Map<number, ShopBase>();
  /** None before the server has told them all. */
  private boxKeys: Map<number, number> | undefined;

  static get Ins(): ShopModel {
    return Singleton(ShopModel);
  }

  override OnInit(): void {
    super.OnInit();
    const socket = MainSocket.Ins;
    socket.listen(MsgId.storeInfo, this.SStoreInfo, this);
    socket.listen(MsgId.storeBuy, this.SBuy, this);
    socket.listen(MsgId.heroHeroBox, this.SHeroBox, this);
    socket.listen(MsgId.heroBoxKey, this.SHeroBoxKey, this);
    socket.listen(MsgId.heroUpdateBoxKey, this.SHeroBoxKeyUpdate, this);
  }

  override OnPlayerInit(): void {
    this.shops.clear();
    for (const row of Object.values(CfgHelp.GetShopGoodsConfig() ?? {}))
      if (!this.IsRefShop(row.type)) this.openShop(row.type).AddGoods(row);
  }

  override Clear(): void {
    super.Clear();
    this.shops.clear();
    this.boxKeys = undefined;
    this.boxLevel = undefined;
    this.boxExp = undefined;
  }

  private openShop(shopType: number): ShopBase {
    const shop = this.shops.get(shopType) ?? new (this.IsRefShop(shopType) ? RefShop : ShopBase)(shopType);
    this.shops.set(shopType, shop);
    return shop;
  }

  // Questions

  GetShop(shopType: number): ShopBase | undefined {
    return this.shops.get(shopType);
  }

  /** Deals of the day go by their place, from 0. */
  GetGoodData(shopType: number, id: number): GoodsData | undefined {
    return this.GetShop(shopType)?.GetGoods(id);
  }

  IsRefShop(shopType: number): boolean {
    return shopType === CfgHelp.GetShopGoodsGlobalConfig()?.needRefreshShopClass;
  }

  /** Keys to a hero chest. */
  GetBoxKeyCount(id: number): number {
    return this.boxKeys?.get(id) ?? 0;
  }

  /** The tabs of the shop's window. */
  GetTabDataList(): UITabCustomData[] {
    const tabs = GetTabList(TabGroup.Shop);
    for (const [index, tab] of tabs.entries()) {
      tab.isShow = tab.isULock;
      tab.tab1RedDotName = Reddot_Shop.GetChildRedName(shopTabs[index]);
      if (shopTabs[index] === "TeHuiShop" && IsShield(1)) tab.btnHide = true;
    }
    return tabs;
  }

  // Buying

  /** The player wants a goods. What it takes decides about the road. */
  CBuy(shopType: number, id: number, { rechargeId }: GoodsRow): void {
    const goods = this.GetGoodData(shopType, id);
    if (rechargeId) GSdk.GSDKPay(rechargeId);
    else if (goods?.isForAd) GSdk.GSDKAd(goods.price!.id);
    else if (goods) this.ask(shopType, goods);
  }

  /**
   * Asks whether the price is right. It may change while the question stands, as with a new day: then the player is
   * asked anew, or the goods have gone.
   */
  private ask(shopType: number, goods: GoodsData): void {
    const { price, goodConfig } = goods;
    if (!price) return;
    const buy = () => {
      // After a lost line the shops are made anew.
      const now = this.GetGoodData(shopType, goods.id);
      if (now?.goodConfig !== goodConfig || now.isSoldOut) {
        AddNotify_C("这件商品刚刚换走了");
        return true;
      }
      if (now.price?.count !== price.count) {
        this.ask(shopType, now);
        return false;
      }
      if (!CheckConsume(price, true)) return false;
      this.send(shopType, now);
      return true;
    };
    ShowBuyBox(BuyType.CommItemBuy, Language.GetStr("l21"), goodConfig.goods[0], price, buy);
  }

  /** A chest, without a question. While there are keys no money is needed. */
  CBuyBox(shopType: number, id: number): void {
    const goods = this.GetGoodData(shopType, id);
    if (!goods) return;
    const hasKey = shopType === ShopType.BoxShop && this.GetBoxKeyCount(id) > 0;
    if (hasKey || (goods.price && CheckConsume(goods.price, true))) this.send(shopType, goods);
  }

  private send(storeType: number, goods: GoodsData): void {
    const id = this.GetShop(storeType)!.WireId(goods);
    MainSocket.Ins.sendOnce(MsgId.storeBuy, { storeType, id });
  }

  /** Other goods come as news of the shop. */
  CRefresh(storeType: number): void {
    MainSocket.Ins.sendOnce(MsgId.storeRefresh, { storeType });
  }

  // The server's news

  SStoreInfo(info: store.SStoreInfo): void {
    this.openShop(info.storeType).Take(info);
    this.DispatchEvent(RedDotEvent.Reddot_BossFightShop, info.storeType);
    this.DispatchEvent(GameEvent.Event_Shop_Update, [info.storeType]);
    this.DispatchEvent(RedDotEvent.Reddot_Shop_Event);
  }

  SBuy({ storeType, id, times, dayTimes }: store.SBuy): void {
    this.GetShop(storeType)?.Count(id, { allBuyNum: times, daybuyNum: dayTimes });
    this.DispatchEvent(GameEvent.Event_Shop_Update, [storeType]);
    this.DispatchEvent(RedDotEvent.Reddot_Shop_Event);
    this.DispatchEvent(RedDotEvent.Reddot_BossFightShop, storeType);
  }

  /** A level that the player has risen to is celebrated. */
  SHeroBox({ level, exp }: hero.SHeroBox): void {
    const hasRisen = this.boxLevel !== undefined && level > this.boxLevel;
    this.boxExp = exp;
    this.boxLevel = level;
    if (hasRisen) HomeNews.Speak(this, News.Chests, () => ports.windows.OpenWin("ChestUpLevelView"));
    this.DispatchEvent(GameEvent.Event_ShopBox_Update);
  }

  SHeroBoxKey({ list }: hero.SBoxKey): void {
    this.boxKeys = new Map(list.map(({ id, count }) => [id, count]));
    this.DispatchEvent(GameEvent.Event_ShopBox_Update);
  }

  SHeroBoxKeyUpdate({ id, count }: hero.BoxKey): void {
    this.boxKeys?.set(id, count);
    this.DispatchEvent(GameEvent.Event_ShopBox_Update);
  }

  // Badges

  /** Goods of the main shop that an ad brings today. */
  GetReddotNums(): number {
    if (!GetMainMenuIsOpen("TeHuiShop") || IsShieldAdAndRecharge(1) || IsShieldAd()) return 0;
    const mainShops = [...this.shops.values()].filter(({ shopType }) => shopType < ShopType.BossFightShop);
    return mainShops
      .flatMap(({ goodsList }) => goodsList)
      .filter((goods) => goods.isForAd && goods.goodConfig.dailyQuota !== undefined)
      .filter((goods) => goods.GetIsUnlock() && !goods.isSoldOut).length;
  }

  /** 1 while something can be exchanged, until the player has looked. */
  GetExchangeShopCanBuy(): number {
    if (!GetMainMenuIsOpen("ExchangeShopView")) return 0;
    return exchangeShops.some((shopType) => this.GetShop(shopType)?.CanBuy()) ? 1 : 0;
  }

  SetFirstRed(): void {
    if (this.GetExchangeShopCanBuy() === 0) return;
    for (const shopType of exchangeShops) this.GetShop(shopType)!.isFirstRed = false;
    this.DispatchEvent(RedDotEvent.Reddot_Shop_Event);
  }

  /** The first goods of the modes' shops cost an ad. */
  CheckBossFightShopRed(shopType: number): number {
    const [first] = this.GetShop(shopType)?.goodsList ?? [];
    if (!first || IsShieldAdAndRecharge(1) || IsShieldAd()) return 0;
    return isAd(first.goodConfig.price[0]) && first.GetRemNum() > 0 ? 1 : 0;
  }

  // What chests hold

  /** The heroes of a gift that the player has met. */
  GetChestCardList(giftId: number): ItemIconData[] {
    const row = CfgHelp.GetGiftawardconfig_Id(giftId);
    if (!row) glog.Error("Giftawardconfig不存在ID", giftId);
    const isMet = (id: number) => (HeroModel.Ins.GetHeroData(id)?.state ?? 0) >= HeroState.Lock_2;
    return (row?.awards ?? [])
      .filter(({ id }) => isMet(id))
      .map(({ id }) => GetItemData({ type: MoneyType.AWARD_HERO, id, count: 0 }));
  }

  /** What each chest holds in addition at a level, by chest. */
  SetBoxUpLevelInfo(level: number, lists: ItemIconData[][]): void {
    for (const [id, { chestExtAward }] of Object.entries(CFG.chestConfig))
      lists[Number(id)] = GetItemDatas(chestExtAward[level - 1] ?? []);
  }
}
