import { glog, LogTag, ports, type StateType, TimeMgr, type WindowName } from "../../base";
import { guard } from "../../engine";
import { askForRestart } from "../restart";

/** One state of the game. The object lives for the whole run and is entered again and again. */
export abstract class State<Arg = unknown> {
  abstract readonly stateType: StateType;
  /** The entry is complete: the first window or scene is up. */
  isChangeOver = false;
  /** Argument and callback come with the change that enters the state. */
  arg: Arg | undefined;
  changeCallFun: (() => void) | null = null;

  abstract enter(): void;
  abstract exit(nextState: State): void;

  /** Opens the window that the entry waits for. One that cannot be loaded is closed without having opened. */
  protected openFirst(name: WindowName, opened: () => void): void {
    ports.windows.OpenWin(name, undefined, opened, () => TimeMgr.frameOnce(1, this, this.checkFirst));
  }

  /** A frame later, because leaving the state closes its window too. */
  private checkFirst(): void {
    if (!this.isChangeOver && ports.states.GetCurState() === this.stateType) askForRestart();
  }
}

export class StateMachine {
  currentState: State | null = null;

  /** The current state may be entered anew: it is left first. A fault in one state does not keep the player there. */
  changeState(newState: State): void {
    glog.Log(LogTag.Flow, "设置状态", newState.stateType);
    const oldState = this.currentState;
    if (oldState) guard(oldState, oldState.exit, [newState]);
    this.currentState = newState;
    guard(newState, newState.enter);
  }
}
