import {
  Dictionary,
  EventSystem,
  GameEvent,
  type GameStates,
  glog,
  LogTag,
  Singleton,
  type StateType,
} from "../../base";
import { LoadingMask } from "../../ui/LoadingMask";
import { LoginState } from "./LoginState";
import { type State, StateMachine } from "./StateMachine";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_Game_GameStateChange: [states: GameStates];
  }
}

/** The game is always in one of three states: login, game (the home screen and all beside it) or battle. */
export class FsmSystem implements GameStates {
  /** False until the first change: no current state before. */
  isInitState = false;
  private _stateMachine: StateMachine | null = null;
  private readonly _gameStateMap = new Dictionary<StateType, State>();

  static get Ins(): FsmSystem {
    return Singleton(FsmSystem);
  }

  OnInit(): void {
    glog.Log(LogTag.Flow, "游戏状态机初始化");
    this._stateMachine = new StateMachine();
    this.Add(new LoginState());
  }

  /** The login's state is there from the start, the others come with the features. */
  Add(...states: readonly State[]): void {
    for (const state of states) this._gameStateMap.Set(state.stateType, state);
  }

  changeState(type: StateType, arg?: unknown, changeCallFun: (() => void) | null = null): void {
    glog.Log(LogTag.Flow, "游戏状态机转到状态：", type);
    const state = this._gameStateMap.Get(type);
    if (!this._stateMachine || !state) {
      glog.Error("游戏状态机初始化失败");
      return;
    }
    state.changeCallFun = changeCallFun;
    state.arg = arg;
    this._stateMachine.changeState(state);
    EventSystem.DispatchEvent(GameEvent.Event_Game_GameStateChange, this);
    this.isInitState = true;
  }

  loadToState(
    state: StateType,
    loadURL: readonly string[] | null,
    loadCallback: ((success: boolean) => void) | null,
    closeMaskCallback: (() => void) | null,
    delay = 0,
    arg?: unknown,
  ): void {
    LoadingMask.Start(loadURL, loadCallback, () => this.changeState(state, arg), closeMaskCallback, delay);
  }

  GetCurState(): StateType {
    return this._stateMachine!.currentState!.stateType;
  }

  IsChangerOver(): boolean {
    return this._stateMachine?.currentState?.isChangeOver ?? false;
  }
}
