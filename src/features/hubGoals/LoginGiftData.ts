import { LoginGiftBit, type LoginGiftRow } from "../../shared/tables/hubEvents";
import { rowsOf } from "../activity/ActivityRowsModel";

/** Where the player stands with a day. */
export enum DayState {
  Claimable = 0,
  /** Its free awards are claimed; the pack brings more. */
  HalfClaimed = 1,
  Claimed = 2,
  Open = 3,
}

export class LoginGiftItemData {
  awardState = 0;

  constructor(
    readonly con: LoginGiftRow,
    private readonly event: LoginGiftData,
  ) {}

  GetAwardState(): DayState {
    if (this.event.day < this.con.count) return DayState.Open;
    if (this.awardState & LoginGiftBit.Paid) return DayState.Claimed;
    return this.awardState & LoginGiftBit.Free ? DayState.HalfClaimed : DayState.Claimable;
  }
}

export class LoginGiftData {
  /** The pack is bought. */
  rechargeState = false;
  /** Days on which the player came. */
  day = 0;
  readonly awardDatas: readonly LoginGiftItemData[];

  constructor(readonly actId: number) {
    this.awardDatas = rowsOf("logActConfig", actId).map((con) => new LoginGiftItemData(con, this));
  }

  /** Rows count from 1. */
  SetAwardState(index: number, state: number): void {
    const day = this.awardDatas[index - 1];
    if (day) day.awardState = state;
  }

  /** Something can be claimed. */
  get isWaiting(): boolean {
    const waiting = [DayState.Claimable, ...(this.rechargeState ? [DayState.HalfClaimed] : [])];
    return this.awardDatas.some((day) => waiting.includes(day.GetAwardState()));
  }
}
