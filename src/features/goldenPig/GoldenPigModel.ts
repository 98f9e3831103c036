import { CFG, GameEvent, GameModelBase, glog, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { other } from "../../net/schema/schema.js";
import { AwardState } from "../../shared/awardState";
import type { GoldPigRow } from "../../shared/tables/goldenPig";
import { MainMenuOpenMgr } from "../home/MainMenuOpenMgr";
import { GSdk } from "../platform/GSdk";

declare module "../../base/EventSystem" {
  interface EventArgs {
    GoldenPigRefresh: [];
    GoldenPigIsEnd: [];
  }
}

/** The piggy bank, gear by gear, as the server fills it. */
export class GoldenPigModel extends GameModelBase {
  /** The player has looked at it since it could be bought. */
  checked = false;
  /** It could be bought at the last count. */
  redDotChecked = false;
  private gear = 0;
  private diamonds = 0;
  private last = 0;
  private status = AwardState.Open;

  static get Ins(): GoldenPigModel {
    return Singleton(GoldenPigModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.goldPigInfo, this.SGoldPigInfo, this);
    MainMenuOpenMgr.Register("GoldenPigOpen", () => this.CheckSysemOpen());
  }

  override OnPlayerInit(): void {
    this.checked = false;
    this.redDotChecked = false;
  }

  SGoldPigInfo({ id, count, status, lastCnt }: other.SGoldPigInfo): void {
    glog.Log("金猪信息下发:", id, count, status, lastCnt);
    Object.assign(this, { gear: id, diamonds: count, status, last: lastCnt });
    this.DispatchEvent("GoldenPigRefresh");
    this.DispatchEvent(RedDotEvent.Reddot_GoldenPig_Event);
    this.DispatchEvent(GameEvent.Event_GoldenPig_Update);
    if (!this.CheckSysemOpen()) this.DispatchEvent("GoldenPigIsEnd");
  }

  GetCurGear(): number {
    return this.gear;
  }

  /** Diamonds in the bank. The next gear keeps them. */
  GetCurDiamond(): number {
    return this.diamonds;
  }

  /** Open: for sale; claimable: paid. */
  GetStatus(): AwardState {
    return this.status;
  }

  /** The count at which the gear before ended. */
  GetLastCount(): number {
    return this.last;
  }

  GetConfig(id: number): GoldPigRow | undefined {
    return CFG.goldPigConfig[id];
  }

  /** Until the last gear is claimed. */
  CheckSysemOpen(): boolean {
    const row = this.GetConfig(this.gear);
    return row !== undefined && !(row.isEnd === 1 && this.status === AwardState.Claimed);
  }

  BuyReward(): void {
    const row = this.GetConfig(this.gear);
    if (row) GSdk.GSDKPay(row.chargeId);
  }

  GetReward(): void {
    MainSocket.Ins.sendOnce(MsgId.goldPigAward, {});
  }

  /** The player looks: the red dot goes until the next login. */
  SetCheckedEachClick(): void {
    if (!this.redDotChecked || this.checked) return;
    this.checked = true;
    this.DispatchEvent(RedDotEvent.Reddot_GoldenPig_Event);
  }
}
