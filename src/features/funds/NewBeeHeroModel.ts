import { CFG, GameEvent, GameModelBase, glog, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import { AwardState } from "../../shared/awardState";
import { ActType } from "../../shared/tables/activities";
import type { ActivityData } from "../activity/ActivityData";
import { ActivityModel } from "../activity/ActivityModel";
import { MainMenuCountDownMgr, MainMenuOpenMgr } from "../home/MainMenuOpenMgr";
import type { FundColumn } from "./Fund";
import { NewBeeHeroInfoData } from "./NewBeeHeroInfoData";

const menu = "NewBeeHeroView";

/** The hero funds, by activity. */
export class NewBeeHeroModel extends GameModelBase {
  private readonly funds = new Map<number, NewBeeHeroInfoData>();

  static get Ins(): NewBeeHeroModel {
    return Singleton(NewBeeHeroModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.heroRecInfo, this.SGrowFundInfo, this);
    MainSocket.Ins.listen(MsgId.heroRecUpdate, this.SGrowFundCharge, this);
    MainSocket.Ins.listen(MsgId.heroRecAward, this.SHeroRecAward, this);
    MainMenuOpenMgr.Register("NewBeeHeroOpen", () => this.CheckActState());
    MainMenuCountDownMgr.Register("NewBeeHeroTime", () => this.GetRemainTime());
  }

  /** A fund that comes again begins anew. */
  override OnPlayerInit(): void {
    this.funds.clear();
    this.AddEvent(GameEvent.Event_ActiveOpen, this, (_type, actId) => this.funds.delete(actId));
  }

  override Clear(): void {
    super.Clear();
    this.funds.clear();
  }

  /** The whole fund. A 0 says nothing new. */
  SGrowFundInfo({ id, buy, progress, award }: operact.SHeroRecInfo): void {
    if (!CFG.heroActConfig[id]) {
      glog.Error("heroActConfig 未找到活动id", id);
      return;
    }
    const fund = this.funds.get(id) ?? new NewBeeHeroInfoData(id);
    this.funds.set(id, fund);
    fund.chargeState = buy || fund.chargeState;
    fund.progress = progress || fund.progress;
    for (const [row, state] of award.entries()) fund.claimed[row] = state;
    this.announce();
  }

  SGrowFundCharge({ id, buy, progress }: operact.SHeroRecUpdate): void {
    const fund = this.funds.get(id);
    if (!fund) return;
    fund.chargeState = buy;
    fund.progress = progress;
    this.announce();
  }

  /** Rows count from 0 here, from 1 on the line. */
  CGrowFundAward(actId: number, row: number, awardType: FundColumn): void {
    MainSocket.Ins.sendOnce(MsgId.heroRecAward, { id: actId, index: row + 1, awardType });
  }

  SHeroRecAward({ id, index, award }: operact.SHeroRecAward): void {
    const fund = this.funds.get(id);
    if (fund) fund.claimed[index - 1] = award;
    this.announce();
  }

  GetGearData(actId: number): NewBeeHeroInfoData | undefined {
    return this.funds.get(actId);
  }

  // Rows of a fund, from 0

  GetAwardState(actId: number, row: number, column: FundColumn): AwardState {
    return this.GetGearData(actId)?.StateOf(row, column) ?? AwardState.Open;
  }

  /** The only row of a column that can be claimed now; -1 without any. */
  GetFirstAwardState(actId: number, column: FundColumn): number {
    return this.GetGearData(actId)?.GetCurMinAwardStateIndex(column) ?? -1;
  }

  /** The event that runs. */
  GetCurActdata(): ActivityData | undefined {
    return ActivityModel.Ins.GetSomeTypeActivityOpenData(ActType.NewBeeHero, menu);
  }

  CheckActState(): boolean {
    return this.GetCurActdata() !== undefined;
  }

  /** Seconds. */
  GetRemainTime(): number {
    return ActivityModel.Ins.GetRemainTime(this.GetCurActdata()?.actId ?? 0);
  }

  /** 1 while the fund that runs has something to claim. */
  CheckRed(): number {
    return this.GetGearData(this.GetCurActdata()?.actId ?? 0)?.GetAwardState() ?? 0;
  }

  private announce(): void {
    this.DispatchEvent(GameEvent.Event_NewBeeHero);
    this.DispatchEvent(RedDotEvent.Reddot_NewBeeHero_Event);
  }
}
