import { GameEvent } from "../../../base";
import { GetMainMenuIsOpen } from "../../common/unlocks";
import { hasScreen } from "../../home/hasPage";
import { SystemOpenModel } from "../../home/SystemOpenModel";
import { GuideStep } from "./GuideStep";

/** Waits until the player may go through a door. It looks when something may have opened it. */
abstract class WaitOpen extends GuideStep<string> {
  private isOpen = false;
  protected readonly changes: readonly (typeof GameEvent)[keyof typeof GameEvent][] = [
    GameEvent.Event_System_AllOpen,
    GameEvent.Event_System_NewOpen,
  ];

  protected abstract look(): boolean;

  protected override start(): void {
    const look = () => {
      this.isOpen = this.look();
    };
    for (const change of this.changes) this.listen(change, look);
    look();
  }

  protected override isDone(): boolean {
    return this.isOpen;
  }
}

/** A menu, whose window has to be there, too. What the player has yet to be told of waits for that news. */
export class WaitViewUlock extends WaitOpen {
  static override readonly key = "WaitViewUlock";
  protected override readonly changes = [
    GameEvent.Event_System_AllOpen,
    GameEvent.Event_System_NewOpen,
    GameEvent.Event_Fuben_AllInfo,
    GameEvent.Event_Fuben_Pass,
    GameEvent.Event_PlayerUpLevel,
    GameEvent.Event_ViewClose,
  ];

  protected override look(): boolean {
    const menu = this.param!;
    return GetMainMenuIsOpen(menu) && hasScreen(menu) && !SystemOpenModel.Ins.IsNews(menu);
  }
}

/** A system, by its number. */
export class SystemULock extends WaitOpen {
  static override readonly key = "systemULock";

  protected override look(): boolean {
    return SystemOpenModel.Ins.GetSystemOpenState(Number(this.param));
  }
}
