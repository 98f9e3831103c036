import { CfgHelp } from "../../base";
import type { store } from "../../net/schema/schema.js";
import { isAd } from "../../shared/shop";
import type { GoodsRow } from "../../shared/tables/shop";
import { CheckConsume } from "../common/MoneyHelp";
import { IsShieldAd, IsShieldAdAndRecharge } from "../common/unlocks";
import { GoodsData } from "./GoodsData";

/** What one shop sells, and how much of it the player has bought. */
export class ShopBase {
  readonly goodsList: GoodsData[] = [];
  /** Of what the server picks: how often the player had it changed today. */
  refNum = 0;
  /** The player has not looked at it since the login. */
  isFirstRed = true;

  constructor(readonly shopType: number) {}

  /** The weekday on which it sells anew, 0 = Sunday; -1 = none. */
  get shopRefreshDay(): number {
    const days = CfgHelp.GetShopGoodsGlobalConfig()?.refresh ?? [];
    return days.findLast(([shop]) => shop === this.shopType)?.[1] ?? -1;
  }

  GetGoods(id: number): GoodsData | undefined {
    return this.goodsList.find((goods) => goods.id === id);
  }

  /** What takes an ad or money is left out while the platform closes these. */
  AddGoods(row: GoodsRow, place?: number): void {
    if (IsShieldAdAndRecharge(row.shieldAdAndRecharge)) return;
    if (isAd(row.price[0]) && IsShieldAd()) return;
    this.goodsList.push(new GoodsData(row, place));
  }

  /** Something new for what the player has, until they have looked. */
  CanBuy(): boolean {
    return (
      this.isFirstRed &&
      this.goodsList.some(
        (goods) =>
          goods.GetIsUnlock() && !goods.isSoldOut && goods.price !== undefined && CheckConsume(goods.price),
      )
    );
  }

  /** The server's news of it. It names the goods by what it takes for their ids. */
  Take({ buy, dayBuy }: store.SStoreInfo): void {
    for (const { id, times } of buy) this.Count(id, { allBuyNum: times });
    for (const goods of this.goodsList) goods.daybuyNum = 0;
    for (const { id, times } of dayBuy) this.Count(id, { daybuyNum: times });
  }

  Count(wireId: number, counts: Partial<Pick<GoodsData, "allBuyNum" | "daybuyNum">>): void {
    const goods = this.goodsList.find((goods) => this.WireId(goods) === wireId);
    if (goods) Object.assign(goods, counts);
  }

  /** How messages name a goods. */
  WireId({ goodConfig }: GoodsData): number {
    return goodConfig.id;
  }
}

/** The shop whose goods the server picks. Its messages name them by their places, from 1. */
export class RefShop extends ShopBase {
  override Take(info: store.SStoreInfo): void {
    const rows = CfgHelp.GetShopGoodsConfig() ?? {};
    this.goodsList.length = 0;
    for (const [place, id] of info.list.entries())
      if (rows[id]?.type === this.shopType) this.AddGoods(rows[id], place);
    this.refNum = info.refresh;
    super.Take(info);
  }

  override WireId({ buyIndex }: GoodsData): number {
    return buyIndex + 1;
  }
}
