import { CFG, Language, ports, TimeUtil } from "../../base";
import type { AwardRecord } from "../../shared/tables";
import type { PoolRow } from "../../shared/tables/lottery";
import { format } from "../../shared/text";
import { AddNotify_C } from "../../ui";
import { ActivityModel } from "../activity/ActivityModel";
import { GetItemIconUrl } from "../common/itemImages";
import { IsShieldAd, IsShieldAdAndRecharge, IsUnlock } from "../common/unlocks";
import { GetItemData } from "../goods/awards";
import { PlayerModel } from "../player/PlayerModel";
import { BuyType } from "../shop/BuyData";
import type { LotteryCheckData } from "../shop/LotteryCheckData";
import { LotteryModel } from "./LotteryModel";

/** The buttons of a pool: one draw, ten, and the one draw that a single result offers. */
export enum LotteryBtn {
  left = 0,
  right = 1,
  one = 2,
}

const bannerFile = "resources/UI/Image/BigTexture/zhaohuan_img_banner_0{0}.png";

/** A summon pool, as the server knows it for this player. */
export class LotteryData {
  ADTimes = 0;
  /** Server time after which there is another draw for an ad; below 0 never. */
  ADCDTime = 0;
  /** Draws since the last sure awards: entry 1 for the first kind, entry 2 for the second. */
  timesArray: readonly number[] | undefined;
  bless = 0;
  /** The chosen wish. */
  curSelected = 0;

  constructor(readonly Id: number) {}

  GetCons(): PoolRow {
    return CFG.lotterytypeConfig[this.Id];
  }

  GetLotteryBgUrl(): string {
    return format(bannerFile, this.GetCons().back);
  }

  GetKeyNum(): number {
    return LotteryModel.Ins.GetKeyNum(this.GetCons().itemOneComsume.id) ?? 0;
  }

  /** All buttons show the same key. */
  GetItemUrl(_button?: LotteryBtn): string {
    return GetItemIconUrl(GetItemData(this.GetCons().itemOneComsume)) ?? "";
  }

  /** What stands on the card: draws left to the sure awards. */
  GetAwardDec(): string {
    const { awardDec, upAwardTimes, superAwardTimes } = this.GetCons();
    const left = (limit: number, entry: number) => limit - (this.timesArray?.[entry] ?? 0);
    if (!upAwardTimes) return awardDec;
    if (!superAwardTimes) return format(awardDec, left(upAwardTimes, 1));
    return format(awardDec, left(upAwardTimes, 1), left(superAwardTimes, 2));
  }

  /** How many a button draws, what it takes in keys, and in what stands in for them. */
  private drawOf(button: LotteryBtn): { times: number; keys: AwardRecord; price: AwardRecord | undefined } {
    const { itemOneComsume, itemTenComsume, diamondOneComsume, diamondTenComsume } = this.GetCons();
    if (button === LotteryBtn.right && itemTenComsume)
      return { times: 10, keys: itemTenComsume, price: diamondTenComsume };
    return { times: 1, keys: itemOneComsume, price: diamondOneComsume };
  }

  HaveKey(button: LotteryBtn): boolean {
    return this.GetKeyNum() >= this.drawOf(button).keys.count;
  }

  /** Whether a button shows keys rather than a price; for a request only the keys themselves count. */
  HaveDiaLott(button: LotteryBtn, isReq = false): boolean {
    const { diamondOneComsume, diamondTenComsume } = this.GetCons();
    const price = button === LotteryBtn.left ? diamondOneComsume : diamondTenComsume;
    return this.HaveKey(button) || (!isReq && !price);
  }

  /** Keys held, and those that a button takes. */
  GetKeyTxt(button: LotteryBtn): string {
    return `${this.GetKeyNum()}/${this.drawOf(button).keys.count}`;
  }

  GetTimes(button: LotteryBtn): number {
    return this.drawOf(button).times;
  }

  /** The player wants a draw. Tells whether it has been asked for, as the keys pay it. */
  Draw(button: LotteryBtn): boolean {
    if (this.HaveKey(button)) {
      LotteryModel.Ins.C_CLottery(this.Id, this.drawOf(button).times);
      return true;
    }
    this.HaveEnoughMoney(button);
    return false;
  }

  /** Keys are missing: something else may stand in for them, once the player has agreed. */
  HaveEnoughMoney(button: LotteryBtn): void {
    const { times, keys, price } = this.drawOf(button);
    if (!price) {
      AddNotify_C(Language.GetStr("l191"));
      return;
    }
    const held = this.GetKeyNum();
    const missing = times - held;
    const cost = Math.ceil(price.count / times) * missing;
    const balance = () => PlayerModel.Ins.GetMoney_Id(price.type * 1000) ?? 0;
    const draw = () => {
      if (balance() >= cost) LotteryModel.Ins.C_CLottery(this.Id, times);
      else AddNotify_C(Language.GetStr("l191"));
    };
    if (LotteryModel.Ins.isUnasked) {
      draw();
      return;
    }
    const amount = ({ type, id }: AwardRecord, count: number) => ({ type, id, count });
    ports.windows.OpenWin("BuyBoxView", {
      buyType: BuyType.LotteryCheck,
      times,
      useAward: amount(price, cost),
      haveAward: amount(price, balance()),
      useAwardKey: amount(keys, missing),
      haveAwardKey: amount(keys, held),
      clickFun: draw,
      clickCancelFun: () => ports.windows.CloseWin("BuyBoxView"),
    } satisfies LotteryCheckData);
  }

  /** A watched ad brings a draw now. */
  HaveAD(): boolean {
    if (!this.GetCons().limit || IsShieldAdAndRecharge(1) || IsShieldAd()) return false;
    return this.ADCDTime >= 0 && TimeUtil.GetServerTime() > this.ADCDTime;
  }

  /** Seconds until then, below 0 once it is so; nothing without a time to wait for. */
  GetADRemain(): number | undefined {
    const hasTime = this.GetCons().limit !== undefined && this.ADCDTime > 0;
    return hasTime ? this.ADCDTime - TimeUtil.GetServerTime() : undefined;
  }

  IsUnlock(): boolean {
    const { openId, unlockCond } = this.GetCons();
    if (openId) return ActivityModel.Ins.GetCOpenActiveData(openId) !== undefined;
    return IsUnlock(unlockCond);
  }

  /** Something to draw with: an ad, or any key at all. */
  get isCalling(): boolean {
    return this.IsUnlock() && (this.HaveAD() || this.GetKeyNum() > 0);
  }
}
