import { CFG, CheckBoxData, EventSystem, GameEvent, glog, LogTag, ports, StateType } from "../../base";
import { dropBattle, played } from "../../battle/listen";
import { Callback, type Node2D, scenes } from "../../engine";
import { GSdk } from "../../features/platform/GSdk";
import { LoadingMask } from "../../ui/LoadingMask";
import { State } from "./StateMachine";

const battleScene = "resources/Scenes/Game.ls";
/** Milliseconds after which the curtain opens whatever is behind it. The home screen opens it once it stands. */
const latestOpening = 3000;
/** Jump that opens beside the window of a challenge mode. */
const besideMode = 5;

export class BattleState extends State {
  readonly stateType = StateType.Battle;

  enter(): void {
    ports.windows.CloseAllWin();
    glog.Log(LogTag.Flow, "进入战斗状态");
    this.isChangeOver = false;
    scenes.open(battleScene, false, Callback.make(this, this.opened, null, true));
  }

  exit(nextState: State): void {
    scenes.close(battleScene);
    // The next battle opens the curtain itself.
    if (nextState === this) return;
    const isBackToMode = nextState.stateType === StateType.Game && !nextState.arg && this.openMode();
    if (!isBackToMode) LoadingMask.Close(nextState.stateType === StateType.Game ? latestOpening : 100);
  }

  private opened(scene: Node2D | null): void {
    if (!scene) {
      dropBattle();
      // Leaving opens the curtain, behind which nobody could read the text.
      ports.states.changeState(StateType.Game);
      const data = new CheckBoxData({ desc: CFG.languageConfig.l254 });
      ports.windows.OpenWin("CheckBoxView", data);
      return;
    }
    this.isChangeOver = true;
    GSdk.FirstEnterFightScene();
  }

  /** A challenge mode has a window of its own to return to; the curtain opens when it is there, or will not come. */
  private openMode(): boolean {
    const jump = CFG.dungeonConfig?.[played.type]?.viewJumpId;
    if (jump === undefined) return false;
    let isWaiting = true;
    const once = (go: () => void) => () => {
      if (!isWaiting) return;
      isWaiting = false;
      LoadingMask.Release();
      go();
    };
    const opened = once(() => this.modeOpened());
    const failed = once(() => LoadingMask.Close(100));
    // The home screen, which opens behind it, may be quicker.
    LoadingMask.Keep(latestOpening);
    const isOpening = ports.windows.JumpView(jump, opened, failed);
    if (!isOpening) LoadingMask.Release();
    return isOpening;
  }

  private modeOpened(): void {
    ports.windows.JumpView(besideMode);
    const tell = () => EventSystem.DispatchEvent(GameEvent.Event_LoadingMask_Close);
    // A window that took very long finds it open.
    if (LoadingMask.isUp) LoadingMask.Close(0, tell);
    else tell();
  }
}
