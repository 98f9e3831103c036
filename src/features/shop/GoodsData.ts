import { isAd, priceOf, ShopType } from "../../shared/shop";
import type { AwardRecord } from "../../shared/tables";
import { PrivilegeType } from "../../shared/tables/privileges";
import type { GoodsRow } from "../../shared/tables/shop";
import { IsShield, IsUnlock } from "../common/unlocks";
import { PrivilegeModel } from "../vip/PrivilegeModel";

/** One goods of a shop, and how often the player has bought it. */
export class GoodsData {
  daybuyNum = 0;
  allBuyNum = 0;

  constructor(
    readonly goodConfig: GoodsRow,
    /** Place among the deals of the day, from 0. */
    readonly buyIndex = 0,
  ) {}

  /** By which its shop finds it: deals may repeat, so their place names them. */
  get id(): number {
    return this.goodConfig.type === ShopType.DiscountsShop ? this.buyIndex : this.goodConfig.id;
  }

  /** Buys that still carry the bonus. */
  get remExtNum(): number {
    const { extAwardCount } = this.goodConfig;
    return extAwardCount ? extAwardCount - this.allBuyNum : 0;
  }

  GetDailyQuota(): number {
    return this.goodConfig.dailyQuota ?? 0;
  }

  GetQuota(): number {
    return this.goodConfig.quota ?? 0;
  }

  /** Buys that are left, where there is a limit. */
  GetRemNum(): number {
    const daily = this.GetDailyQuota();
    return daily > 0 ? daily - this.daybuyNum : this.GetQuota() - this.allBuyNum;
  }

  /** Ads that still bring it today. */
  get adsLeft(): number {
    const ads = this.GetDailyQuota() || this.goodConfig.price.filter(isAd).length;
    return ads - this.daybuyNum;
  }

  IsInfinite(): boolean {
    return this.GetDailyQuota() + this.GetQuota() === 0;
  }

  get isSoldOut(): boolean {
    return !this.IsInfinite() && this.GetRemNum() <= 0;
  }

  GetIsUnlock(): boolean {
    return !IsShield(this.goodConfig.shield) && IsUnlock(this.goodConfig.unlockCond);
  }

  /** What the next one costs this player; nothing for what is sold for money. */
  get price(): AwardRecord | undefined {
    const off = PrivilegeModel.Ins.GetActivatedPgWithType(PrivilegeType.BlackMarketDiscount);
    return priceOf(this.goodConfig, this.daybuyNum, Math.round(off * 10_000));
  }

  /** The next one costs an ad. */
  get isForAd(): boolean {
    return isAd(this.price);
  }
}
