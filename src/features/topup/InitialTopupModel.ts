import { GameModelBase, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import { AwardState } from "../../shared/awardState";
import { GetMainMenuIsOpen } from "../common/unlocks";
import { MainMenuOpenMgr } from "../home/MainMenuOpenMgr";

declare module "../../base/EventSystem" {
  interface EventArgs {
    InitialTopupRefresh: [];
    InitialTopupViewClose: [];
  }
}

/**
 * The first recharge with a single award. No server tells of it now: its state stays unknown and its menu closed. The one
 * in gears has taken its place.
 */
export class InitialTopupModel extends GameModelBase {
  private status: AwardState | undefined;

  static get Ins(): InitialTopupModel {
    return Singleton(InitialTopupModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainMenuOpenMgr.Register("InitialTopupOpen", () => this.CheckSysemOpen());
  }

  SFirstRechargeInfo({ status = AwardState.Open }: { status?: AwardState }): void {
    this.status = status;
    this.DispatchEvent("InitialTopupRefresh");
    this.DispatchEvent(RedDotEvent.Reddot_InitialTopup_Event);
    if (!this.CheckSysemOpen()) this.DispatchEvent("InitialTopupViewClose");
  }

  GetStatus(): AwardState | undefined {
    return this.status;
  }

  CheckSysemOpen(): boolean {
    return this.status !== AwardState.Claimed;
  }

  GetReward(): void {
    MainSocket.Ins.sendOnce(MsgId.fRAward, {});
  }

  /** 1 while the award waits, 0 once it is claimed. Before a recharge -1, which leaves the dot as it is. */
  GetRedNum(): number {
    return GetMainMenuIsOpen("InitialTopupView") ? (this.status ?? AwardState.Claimed) - 1 : 0;
  }
}
