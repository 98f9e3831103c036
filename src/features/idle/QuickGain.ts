import { CFG } from "../../base";
import type { AwardRecord } from "../../shared/tables";
import { PrivilegeType } from "../../shared/tables/privileges";
import { MiningModel } from "../mining/MiningModel";
import { PrivilegeModel } from "../vip/PrivilegeModel";
import { HangModel } from "./HangModel";
import { QuickGainType } from "./QuickGainType";

/** How often today more can be had at once, and for what. */
export interface QuickGain {
  adsLeft: number;
  /** The next one's. */
  ad: number | undefined;
  boughtLeft: number;
  /** Of the next one, or of the last one that there was. */
  price: AwardRecord;
  /** It can be bought past the day's number. */
  isUnlimited: boolean;
  buy(): void;
}

export const quickGains: Readonly<Record<QuickGainType, () => QuickGain>> = {
  [QuickGainType.Minimg]() {
    const { adTimes, quickTimes } = MiningModel.Ins;
    const { fastAwardAdBtn: ads, fastAwardConsumeBtn: prices } = CFG.miningGlobalConfig;
    return {
      adsLeft: ads.length - adTimes,
      ad: ads[adTimes]?.id,
      boughtLeft: prices.length - quickTimes,
      price: prices[quickTimes] ?? prices.at(-1)!,
      isUnlimited: false,
      buy: () => MiningModel.Ins.CMiningQuickAward(),
    };
  },

  [QuickGainType.Hang]() {
    const { adTimes, quickTimes } = HangModel.Ins;
    const { adBtn: ads, fastConsume: price } = CFG.hookGlobalConfig;
    return {
      adsLeft: ads.length - adTimes,
      ad: ads[adTimes]?.id,
      boughtLeft: (HangModel.Ins.GetCurChapterWrCon()?.timeLimit ?? 0) - quickTimes,
      price,
      isUnlimited: PrivilegeModel.Ins.GetActivatedPgWithType(PrivilegeType.UnlimitedHangBuyTimes) > 0,
      buy: () => HangModel.Ins.GetQuickAward(),
    };
  },
};
