import { CFG, GameEvent, GameModelBase, ports, Singleton, Statck } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { actor } from "../../net/schema/schema.js";
import { IsShield } from "../common/unlocks";
import { hasScreen } from "./hasPage";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_System_Open: [sysId: number];
  }
}

/** The systems that the server has opened for the player, and those that the player has yet to be told of. */
export class SystemOpenModel extends GameModelBase {
  private readonly open = new Set<number>();
  /** The last one is presented first. */
  private readonly waiting = new Statck<number>();

  static get Ins(): SystemOpenModel {
    return Singleton(SystemOpenModel);
  }

  override OnInit(): void {
    MainSocket.Ins.listen(MsgId.actorSysUnlock, this.SSysUnlock, this);
    MainSocket.Ins.listen(MsgId.actorUpdateSysUnlock, this.SUpdateSysUnlock, this);
  }

  override Clear(): void {
    super.Clear();
    this.waiting.Clear();
    this.open.clear();
  }

  SSysUnlock({ list }: actor.SSysUnlock): void {
    this.open.clear();
    for (const id of list) this.open.add(id);
    this.DispatchEvent(GameEvent.Event_System_AllOpen);
  }

  SUpdateSysUnlock({ sysId, flag }: actor.SUpdateSysUnlock): void {
    const row = CFG.sysUnlockConfig[sysId];
    if (row && IsShield(row.shield)) return;
    if (flag === 0 && !this.open.delete(sysId)) return;
    if (flag !== 0) {
      this.open.add(sysId);
      if (row?.isShowTips && hasScreen(row.menu)) {
        this.waiting.Push(sysId);
        ports.windows.OpenWin("SystemOpenView");
      }
    }
    this.DispatchEvent(GameEvent.Event_System_NewOpen, sysId);
  }

  GetSystemOpenState(id: number): boolean {
    return this.open.has(id);
  }

  /** The next one to present. */
  GetWaitOpenSystId(): number | undefined {
    return this.waiting.Pop();
  }
}
