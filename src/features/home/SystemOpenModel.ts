import { CFG, GameEvent, GameModelBase, LocalCache, ports, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { actor } from "../../net/schema/schema.js";
import { IsShield } from "../common/unlocks";
import { HomeNews, News } from "./HomeNews";
import { hasScreen } from "./hasPage";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_System_Open: [sysId: number];
  }
}

const waitingKey = "NewSystems";

/** The systems that the server has opened for the player, and those that the player has yet to be told of. */
export class SystemOpenModel extends GameModelBase {
  private readonly open = new Set<number>();
  /** The one that is being presented. */
  private shown: number | undefined;

  static get Ins(): SystemOpenModel {
    return Singleton(SystemOpenModel);
  }

  override OnInit(): void {
    MainSocket.Ins.listen(MsgId.actorSysUnlock, this.SSysUnlock, this);
    MainSocket.Ins.listen(MsgId.actorUpdateSysUnlock, this.SUpdateSysUnlock, this);
  }

  override Clear(): void {
    super.Clear();
    this.open.clear();
  }

  SSysUnlock({ list }: actor.SSysUnlock): void {
    this.open.clear();
    for (const id of list) this.open.add(id);
    this.Present();
    this.DispatchEvent(GameEvent.Event_System_AllOpen);
  }

  SUpdateSysUnlock({ sysId, flag }: actor.SUpdateSysUnlock): void {
    const row = CFG.sysUnlockConfig[sysId];
    if (row && IsShield(row.shield)) return;
    if (flag === 0 && !this.open.delete(sysId)) return;
    if (flag !== 0) {
      this.open.add(sysId);
      if (row?.isShowTips && hasScreen(row.menu)) {
        this.waiting = [...this.waiting, sysId];
        this.Present();
      }
    }
    this.DispatchEvent(GameEvent.Event_System_NewOpen, sysId);
  }

  private Present(): void {
    HomeNews.Speak(this, News.Doors, () => {
      if (this.waiting.length > 0) ports.windows.OpenWin("SystemOpenView");
    });
  }

  GetSystemOpenState(id: number): boolean {
    return this.open.has(id);
  }

  /** Whether a system behind that menu has yet to be presented. */
  IsNews(menu: string): boolean {
    return this.waiting.some((id) => CFG.sysUnlockConfig[id]?.menu === menu);
  }

  /**
   * The last one is presented first. The device keeps them until they have been seen: whoever loads the page anew on the
   * result of a battle learns of them at home.
   */
  private get waiting(): readonly number[] {
    return LocalCache.GetCache(waitingKey) ?? [];
  }

  private set waiting(systems: readonly number[]) {
    LocalCache.SetCache(waitingKey, systems);
  }

  /** The next one to present: the one before it has been seen. */
  GetWaitOpenSystId(): number | undefined {
    this.waiting = this.waiting.filter((id) => id !== this.shown);
    this.shown = this.waiting.at(-1);
    return this.shown;
  }
}
