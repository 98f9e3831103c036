import { CFG, GameEvent, GameModelBase, ports, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { other } from "../../net/schema/schema.js";
import { effectNumbers } from "../../shared/effectNumbers";
import { ToyPool } from "../../shared/tables/lottery";
import { NextStep } from "../../ui/NextStep";
import { CommModel } from "../common/CommModel";
import { GetMainMenuIsOpen } from "../common/unlocks";
import { ToyModel } from "../toy/ToyModel";
import { LotteryData } from "./LotteryData";
import type { LotteryShowData } from "./LotteryShowData";

const groups = [1, 2, 3];
/** Qualities whose heroes have lights of their own, with the first of their five effects. */
const lights: readonly (readonly [quality: number, first: number])[] = [
  [3, effectNumbers.epicDraw],
  [6, effectNumbers.legendDraw],
];

/** "true" while diamonds stand in for missing keys without a question. */
const unaskedKey = "Local_Lottery";

/** The summon pools: what the player draws from, and with. */
export class LotteryModel extends GameModelBase {
  /** In the order of their ids. */
  private readonly pools = new Map<number, LotteryData>();
  private readonly keys = new Map<number, number>();
  private readonly effects = new Map<number, readonly number[]>();
  /** One list for the whole run: the window that reveals it keeps it. */
  private readonly shown: LotteryShowData[] = [];
  /** Each draw is a step of its own: a finger that goes on tapping from its request to its end asks for no other. */
  readonly next = new NextStep();

  /** A draw is on its way. */
  private isDrawing = false;

  static get Ins(): LotteryModel {
    return Singleton(LotteryModel);
  }

  override OnInit(): void {
    super.OnInit();
    const socket = MainSocket.Ins;
    socket.listen(MsgId.lotteryKeyInfo, this.S_SLotteryKey, this);
    socket.listen(MsgId.lotteryKeyUpdate, this.S_SLotteryKeyUpdate, this);
    socket.listen(MsgId.lotteryLotteryInfo, this.S_SLotteryInfo, this);
    socket.listen(MsgId.lotteryLotteryUpdate, this.S_LotteryInfo, this);
    socket.listen(MsgId.lotteryLottery, this.S_CLottery, this);
  }

  override OnPlayerInit(): void {
    this.isDrawing = false;
    for (const [id, { itemOneComsume }] of Object.entries(CFG.lotterytypeConfig)) {
      this.keys.set(itemOneComsume.id, 0);
      this.pools.set(Number(id), new LotteryData(Number(id)));
    }
    for (const [quality, first] of lights)
      this.effects.set(
        quality,
        [0, 1, 2, 3, 4].map((step) => first + step),
      );
  }

  override Clear(): void {
    super.Clear();
    this.pools.clear();
    this.keys.clear();
  }

  // What the server says

  S_SLotteryKey({ keyCnt }: other.SLotteryKey): void {
    for (const [index, count] of keyCnt.entries()) this.keys.set(index + 1, count);
    this.tell();
  }

  S_SLotteryKeyUpdate({ key, count }: other.SLotteryKeyUpdate): void {
    this.keys.set(key, count);
    this.tell();
  }

  S_SLotteryInfo({ list }: other.SLotteryInfo): void {
    for (const info of list) {
      const pool = this.take(info);
      if (pool) pool.timesArray = info.typeTimes;
    }
    this.tell();
    this.DispatchEvent(GameEvent.Event_BlessingWish);
  }

  /** The counts to the sure awards are not in it. */
  S_LotteryInfo(info: other.LotteryInfo): void {
    this.take(info);
    this.tell();
    this.DispatchEvent(GameEvent.Event_BlessingWish);
  }

  private take({ type, adCd, adTimes, select, bless }: other.LotteryInfo): LotteryData | undefined {
    const pool = this.pools.get(type);
    if (pool) Object.assign(pool, { ADCDTime: adCd, ADTimes: adTimes, curSelected: select, bless });
    return pool;
  }

  private tell(): void {
    this.DispatchEvent(GameEvent.Event_Lottery);
    this.DispatchEvent(RedDotEvent.Reddot_Shop_Event);
  }

  /** The drawn awards are the player's already. */
  S_CLottery({ type, times, list, flag, typeTimes }: other.SLottery): void {
    const pool = this.pools.get(type);
    if (!pool) return;
    this.shown.length = 0;
    for (const { award, awardtype } of list) {
      if (!award) continue;
      const lotteryAwardList = { award, awardType: awardtype };
      this.shown.push({ id: type, lotteryType: times, ad: flag, lotteryAwardList });
    }
    pool.timesArray = typeTimes;
    if (this.shown.length > 0) ports.windows.OpenWin("LotteryShowView", this.shown);
    this.DispatchEvent(RedDotEvent.Reddot_Shop_Event);
    this.DispatchEvent(GameEvent.Event_Lottery);
  }

  /** One draw or ten. The server takes the keys, and diamonds for those that are missing. */
  C_CLottery(id: number, times: number): void {
    // Another one would come over the cards of the first: nobody would see those.
    if (this.isDrawing) return;
    this.isDrawing = true;
    this.next.begin();
    MainSocket.Ins.sendOnce(MsgId.lotteryLottery, { type: id, times, isDiamond: 0 });
    MainSocket.Ins.whenDone(() => {
      this.isDrawing = false;
    });
  }

  // What windows ask

  /** Asked at each tap on a page's button: the second one of a quick pair draws nothing. */
  CanDraw(): boolean {
    return !ports.windows.CheckViewIsOpen("LotteryShowView") && this.next.Accepts();
  }

  /** Until the next login. */
  get isUnasked(): boolean {
    return CommModel.Ins.GetSetting(unaskedKey) === "true";
  }

  set isUnasked(isOn: boolean) {
    CommModel.Ins.LocalSetting(unaskedKey, `${isOn}`);
  }

  GetLotteryData(id: number): LotteryData | undefined {
    return this.pools.get(id);
  }

  GetKeyNum(keyId: number): number | undefined {
    return this.keys.get(keyId);
  }

  /** Effects of a quality: over and under a single result, and, from the fourth on, over and under a card of ten. */
  GetEffData(quality: number): readonly number[] | undefined {
    return this.effects.get(quality);
  }

  /** The open pools of a section, in their order. */
  GetShowList(group: number, list: LotteryData[] = []): LotteryData[] {
    list.length = 0;
    for (const pool of this.pools.values())
      if (pool.GetCons().group === group && pool.IsUnlock()) list.push(pool);
    return list.sort((one, other) => one.GetCons().sequence - other.GetCons().sequence);
  }

  GetOpenList(): number[] {
    return groups.filter((group) => this.GetShowList(group).length > 0);
  }

  /** The pictures of all open pools. */
  GetBanners(): string[] {
    return groups.flatMap((group) => this.GetShowList(group)).map((pool) => pool.GetLotteryBgUrl());
  }

  GetRedNum(): number {
    if (!GetMainMenuIsOpen("LotteryView")) return 0;
    return [...this.pools.values()].some((pool) => pool.Id !== ToyPool && pool.isCalling) ? 1 : 0;
  }

  GetToyLotteryRed(id: number): number {
    return ToyModel.Ins.CheckSysUnlock() && this.pools.get(id)?.isCalling ? 1 : 0;
  }
}
