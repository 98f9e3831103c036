import {
  CFG,
  GameEvent,
  GameModelBase,
  glog,
  RedDotEvent,
  Singleton,
  TimeUtil,
  type WindowName,
} from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { store } from "../../net/schema/schema.js";
import { Forever, NoAdsPack, PackGroup, PackStatus } from "../../shared/packs";
import { isAd } from "../../shared/shop";
import type { PackRow } from "../../shared/tables/packs";
import { CommModel } from "../common/CommModel";
import { GetMainMenuIsOpen, IsShield, IsShieldAd, IsShieldAdAndRecharge } from "../common/unlocks";
import { HomeNews, News } from "../home/HomeNews";
import { MainMenuCountDownMgr, MainMenuOpenMgr } from "../home/MainMenuOpenMgr";
import { GSdk } from "../platform/GSdk";
import { TeHuiGoodsData } from "./TeHuiGoodsData";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** Packs of a group have changed, or one of them: it may have been bought. */
    Event_TeHuiShop_Update: [group: number, packId?: number, isBought?: boolean];
  }
}

type Gift = Pick<store.GiftStore, "id" | "endTime" | "status">;

/** Kind of condition that marks a pack to be shown with the whole list. */
const PopUpCondition = 3;
/** Setting of the player: "1" while there is a pack that they have not seen. */
const NewPack = "GiftShop";
const NoAdsEntry = "NoAd1";

/** Packs for real money: which of them the server has open, and until when. */
export class TeHuiShopModel extends GameModelBase {
  private readonly groups = new Map<number, TeHuiGoodsData[]>();
  private gifts: Gift[] = [];
  private isWithoutAds = false;

  static get Ins(): TeHuiShopModel {
    return Singleton(TeHuiShopModel);
  }

  override OnInit(): void {
    super.OnInit();
    const socket = MainSocket.Ins;
    socket.listen(MsgId.storeGiftInfo, this.SStoreInfo, this);
    socket.listen(MsgId.storeGiftUpdate, this.SGiftUpdate, this);
    socket.listen(MsgId.storeNoAdInfo, this.S_storeNoAdInfo, this);
    const entryOf = ([args]: readonly unknown[]) => String((args as readonly unknown[])[0]);
    MainMenuOpenMgr.Register("LimitGiftOpen", (args) => this.GetOpenLimitGift(entryOf(args)));
    MainMenuCountDownMgr.Register("LimitGiftTime", (args) => this.GetRemainTime(entryOf(args)));
    MainMenuOpenMgr.Register("LimitGiftsOpen", () => this.GetOpenLimitGifts());
    MainMenuCountDownMgr.Register("LimitGiftsTime", () => this.GetRemainTimeLimitGifts());
  }

  override OnPlayerInit(): void {
    this.AddEvent(GameEvent.Event_Fuben_Pass, this, ({ win }) => {
      // Nobody wants to be comforted any more.
      if (win === 1) HomeNews.Forget(this);
    });
    this.groups.clear();
    for (const row of Object.values(CFG.directGoodsConfig ?? {})) {
      const isClosed = row.shieldAdAndRecharge === 1 && (IsShieldAd() || IsShieldAdAndRecharge(1));
      if (isClosed || (isAd(row.price[0]) && IsShieldAd())) continue;
      const group = this.groups.get(row.arrange) ?? [];
      this.groups.set(row.arrange, group);
      group.push(new TeHuiGoodsData(row));
    }
  }

  override Clear(): void {
    super.Clear();
    this.groups.clear();
    this.gifts = [];
    this.isWithoutAds = false;
  }

  // The server's news

  SStoreInfo({ list, flag }: store.SGiftInfo): void {
    if (IsShield(1)) return;
    this.gifts = [...list];
    if (flag === 1) for (const gift of list) this.showListed(gift);
    this.DispatchEvent(RedDotEvent.Reddot_Shop_Event);
    this.DispatchEvent(GameEvent.Event_TeHuiShop_Update, [PackGroup.Others]);
  }

  private showListed(gift: Gift): void {
    const row = CFG.directGoodsConfig[gift.id];
    if (!row) glog.Warn("缺少礼包配置，礼包id=", gift.id);
    if (row?.unlockCond.some(([type]) => type === PopUpCondition)) this.popUp(gift, row, "LimitGiftView");
  }

  private popUp({ id, endTime, status }: Gift, { isNeedpopWin }: PackRow, view: WindowName): void {
    if (!isNeedpopWin || status === PackStatus.Seen || endTime === 0) return;
    HomeNews.Speak(this, News.Pack, () => {
      const gift = this.gifts.find((known) => known.id === id);
      if (gift && !this.IsGiftTimeOver(gift.endTime)) HomeNews.Open(view, id);
    });
  }

  /** One pack: new, changed, or gone. */
  SGiftUpdate(gift: store.GiftStore): void {
    if (IsShield(1)) return;
    const { id, endTime } = gift;
    const index = this.gifts.findIndex((known) => known.id === id);
    if (endTime === 0) {
      if (index >= 0) this.gifts.splice(index, 1);
    } else if (index >= 0) {
      this.gifts[index] = gift;
    } else {
      this.gifts.push(gift);
      if (CommModel.Ins.GetSetting(NewPack) !== "1") CommModel.Ins.CSetting(NewPack, "1");
    }
    const row = CFG.directGoodsConfig[id];
    if (!row) {
      glog.Error("directGoodsConfig不存在Id", id);
      return;
    }
    this.popUp(gift, row, (row.openGoodsUIName as WindowName) ?? "LimitGiftView");
    this.DispatchEvent(RedDotEvent.Reddot_Shop_Event);
    this.DispatchEvent(GameEvent.Event_TeHuiShop_Update, [row.arrange, id, gift.status === PackStatus.Seen]);
  }

  S_storeNoAdInfo({ buy }: store.SNoAd): void {
    this.isWithoutAds = buy === 1;
  }

  // Questions

  /** The player owns the pack that replaces all ads. */
  CheckFreeADBuy(): boolean {
    return this.isWithoutAds;
  }

  IsGiftTimeOver(endTime: number): boolean {
    return endTime !== Forever && endTime <= TimeUtil.GetServerTime();
  }

  GetShop(group: number): readonly TeHuiGoodsData[] {
    return this.groups.get(group) ?? [];
  }

  /** Fills the list with the packs of a group that are open, in the order of the table. */
  SetShowGoodsList(group: number, list: TeHuiGoodsData[]): void {
    list.length = 0;
    for (const pack of this.GetShop(group)) {
      const gift = this.gifts.find(({ id }) => id === pack.goodConfig.id);
      if (!gift || this.IsGiftTimeOver(gift.endTime)) continue;
      pack.timeEnd = gift.endTime;
      list.push(pack);
    }
  }

  /** The player looks at the packs: none is new any more. */
  SetSeen(): void {
    CommModel.Ins.CSetting(NewPack, "0");
  }

  GetAllRedNum(): number {
    return GetMainMenuIsOpen("TeHuiShop") && CommModel.Ins.GetSetting(NewPack) === "1" ? 1 : 0;
  }

  CBuy({ rechargeId }: PackRow): void {
    if (rechargeId) GSdk.GSDKPay(rechargeId);
  }

  // Entries of the home screen

  private giftOf(entryName: string): Gift | undefined {
    return this.gifts.find(({ id }) => CFG.directGoodsConfig[id]?.EnterName === entryName);
  }

  /** Seconds, below 0 once they are over; -1 for what stays. */
  GetRemainTime(entryName: string): number {
    const endTime = this.giftOf(entryName)?.endTime ?? 0;
    return endTime <= 0 ? endTime : endTime - TimeUtil.GetServerTime();
  }

  GetOpenLimitGift(entryName: string): boolean {
    const gift = this.giftOf(entryName);
    if (!gift || (entryName === NoAdsEntry && IsShieldAd())) return false;
    return gift.id === NoAdsPack || !this.IsGiftTimeOver(gift.endTime);
  }

  private get endsAhead(): number[] {
    const time = TimeUtil.GetServerTime();
    return this.gifts.flatMap(({ endTime }) => (endTime > time ? [endTime] : []));
  }

  /** Some pack is there for a time. */
  GetOpenLimitGifts(): boolean {
    return this.endsAhead.length > 0;
  }

  /** Seconds until the first of them goes. */
  GetRemainTimeLimitGifts(): number {
    const ends = this.endsAhead;
    return ends.length > 0 ? Math.min(...ends) - TimeUtil.GetServerTime() : 0;
  }
}
