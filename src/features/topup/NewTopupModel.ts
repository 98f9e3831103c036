/*
 * Ties the gear logic of TopupModel to the lasting first recharge: its table, its messages and its
 * menu entry. Server news and claim replies both go to inherited handlers, which store them and
 * announce the change.
 */
import { CFG, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { TopupGears } from "../../shared/tables/topup";
import { MainMenuOpenMgr } from "../home/MainMenuOpenMgr";
import { TopupModel } from "./TopupModel";

/** The first recharge, which stays until the player has all of it. */
export class NewTopupModel extends TopupModel {
  static get Ins(): NewTopupModel {
    return Singleton(NewTopupModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.fRInfo, this.SNewTopupInfo, this);
    MainMenuOpenMgr.Register("NewTopupOpen", () => this.CheckSysemOpen());
  }

  protected get rows(): TopupGears {
    return CFG.firstChargeConfig;
  }

  CheckSysemOpen(): boolean {
    // Gears the server has not told of count as not done, so the menu is open until all are bought
    // and fully claimed.
    return this.gears.some((gear) => !this.IsDone(gear));
  }

  GetAward(gear: number, day: number): void {
    MainSocket.Ins.sendOnce(MsgId.fRAward, { gear, day }, (reply) => this.SNewTopupAward(reply));
  }
}
