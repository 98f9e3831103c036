import { GameEvent, GameModelBase, glog, RedDotEvent } from "../../base";
import type { TopupGears, TopupRow } from "../../shared/tables/topup";
import { GetDiscount, GetPriceValue } from "../common/MoneyHelp";
import { GSdk } from "../platform/GSdk";

/** How the server tells of a gear. */
export interface GearState {
  gear: number;
  /** 1: bought. */
  status: number;
  /** Days that are open, from 1. */
  dayIndex: number;
  /** A 1 for each claimed day, in their order. */
  awards: number[];
}

/** In place of a gear: all of them. */
export const AllGears = -1;

/** Gears that are bought once, and then bring something on several days. Days are claimed in their order. */
export abstract class TopupModel extends GameModelBase {
  private readonly states = new Map<number, GearState>();

  /** The gears for sale; nothing when there are none now. */
  protected abstract get rows(): TopupGears | undefined;
  /** Sends the claim of a day; its reply goes to `SNewTopupAward`. */
  abstract GetAward(gear: number, day: number): void;

  override Clear(): void {
    super.Clear();
    this.Forget();
  }

  /** Back to a player who has bought nothing. */
  protected Forget(): void {
    this.states.clear();
  }

  SNewTopupInfo({ list }: { list: readonly GearState[] }): void {
    for (const state of list) this.states.set(state.gear, { ...state, awards: [...state.awards] });
    this.announce();
  }

  SNewTopupAward({ gear, day }: { gear: number; day: number }): void {
    const state = this.states.get(gear);
    if (state) state.awards[day - 1] = 1;
    this.announce();
  }

  // What there is

  get gears(): number[] {
    return Object.keys(this.rows ?? {}).map(Number);
  }

  /** Its days. */
  GetGearData(gear: number): readonly TopupRow[] {
    const days = this.rows?.[gear];
    if (!days) glog.Error("dic不存在出传入的gear：", gear);
    return Object.values(days ?? {});
  }

  get allInID(): number {
    return this.rows?.[1][1].allInID ?? 0;
  }

  /** Tenths of the single prices that all gears together cost. */
  get discount(): number {
    const single = this.gears.map((gear) => GetPriceValue(this.GetGearData(gear)[0].chargeId));
    return GetDiscount(
      GetPriceValue(this.allInID),
      single.reduce((sum, price) => sum + price, 0),
    );
  }

  // How far the player is

  GetServerInfo(gear: number): GearState | undefined {
    return this.states.get(gear);
  }

  IsBought(gear: number): boolean {
    return this.GetServerInfo(gear)?.status === 1;
  }

  /** The day that can be claimed now; nothing when none waits. */
  WaitingDay(gear: number): number | undefined {
    const state = this.GetServerInfo(gear);
    if (state?.status !== 1 || state.dayIndex <= state.awards.length) return undefined;
    return state.awards.length + 1;
  }

  /** Its last open day is claimed. */
  IsDoneToday(gear: number): boolean {
    const state = this.GetServerInfo(gear);
    return state !== undefined && state.awards[state.dayIndex - 1] === 1;
  }

  /** Nothing of it is left, today or later. */
  IsDone(gear: number): boolean {
    return this.IsBought(gear) && this.ClaimedDays(gear) >= this.GetGearData(gear).length;
  }

  private ClaimedDays(gear: number): number {
    return this.GetServerInfo(gear)?.awards.filter((mark) => mark === 1).length ?? 0;
  }

  /** In the order in which the server first told of them. */
  GetAllServerInfos(): GearState[] {
    return [...this.states.values()];
  }

  /** 1 while a day of any gear is open and not claimed, whatever its status says. */
  GetRedNums(): number {
    return Number(this.GetAllServerInfos().some(({ dayIndex, awards }) => dayIndex > awards.length));
  }

  // What the player does

  /** Whether gears can be bought now; tells the reason when they can't. */
  protected CheckSale(): boolean {
    return true;
  }

  /** The button of a gear, which count from 0 here; or that of all gears. */
  BuyOrGetCurGear(index: number): void {
    const gear = index + 1;
    const day = this.WaitingDay(gear);
    if (index === AllGears) this.buy(this.allInID);
    else if (day !== undefined) this.GetAward(gear, day);
    else if (!this.IsBought(gear)) this.buy(this.GetGearData(gear)[0].chargeId);
  }

  private buy(product: number): void {
    if (this.CheckSale()) GSdk.GSDKPay(product);
  }

  /** All first recharges share these events. */
  protected announce(): void {
    this.DispatchEvent(GameEvent.Event_NewTopup_Info);
    this.DispatchEvent(RedDotEvent.Reddot_NewTopup);
  }
}
