import { CfgMgr, EventSystem, GameEvent, glog, LogTag, ports, StateType } from "../../base";
import { GameCtrl } from "../../battle/GameCtrl";
import { Callback, scenes } from "../../engine";
import { GSdk } from "../../features/platform/GSdk";
import { LoadingMask } from "../../ui/LoadingMask";
import { State } from "./StateMachine";

const battleScene = "resources/Scenes/Game.ls";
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
    const isBackToMode = nextState.stateType === StateType.Game && !nextState.arg && this.openMode();
    if (!isBackToMode) LoadingMask.Close(100);
  }

  private opened(): void {
    this.isChangeOver = true;
    GSdk.FirstEnterFightScene();
  }

  /** A challenge mode has a window of its own to return to; the mask opens when it is there. */
  private openMode(): boolean {
    const jump = CfgMgr.Ins.GetConfig("dungeonConfig")?.[GameCtrl.Data.playType]?.viewJumpId;
    return jump !== undefined && ports.windows.JumpView(jump, () => this.modeOpened());
  }

  private modeOpened(): void {
    ports.windows.JumpView(besideMode);
    LoadingMask.Close(0, () => EventSystem.DispatchEvent(GameEvent.Event_LoadingMask_Close));
  }
}
