import type { SystemAttrType } from "../shared/attributes";
import type { AttrModelBase } from "./AttrModelBase";

/** Every window has an entry, made by the table of windows. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface WindowNames {}
export type WindowName = keyof WindowNames;

/** The window manager, as far as rooms below it need it. */
export interface Windows {
  OnInit(): void;
  OnUpdate(): void;
  /** `opened` runs once the window has loaded, not when it was open already. */
  OpenWin(name: WindowName, arg?: unknown, opened?: (() => void) | null, closed?: (() => void) | null): void;
  CloseWin(name: WindowName): void;
  CloseAllWin(): void;
  CheckViewIsOpen(name: WindowName): boolean;
  CheckViewIsOpenAndLoadOver(name: WindowName): boolean;
  /** By an id of `winJumpConfig`; tells whether a window is opened. */
  JumpView(id: number, opened?: (() => void) | null, closed?: (() => void) | null): boolean;
}

export enum StateType {
  Login = 0,
  Game = 1,
  Battle = 2,
}

/** The machine of the three game states. */
export interface GameStates {
  /** False until the first change: no current state before. */
  readonly isInitState: boolean;
  GetCurState(): StateType;
  /** The first window or scene of the current state is up. */
  IsChangerOver(): boolean;
  /** At once. The callback is for the state: the login runs it when its window is open. */
  changeState(state: StateType, arg?: unknown, changeCallFun?: (() => void) | null): void;
  /** Behind the transition mask; a negative delay leaves closing it to the new state. */
  loadToState(
    state: StateType,
    loadURL: readonly string[] | null,
    loadCallback: ((success: boolean) => void) | null,
    closeMaskCallback: (() => void) | null,
    delay?: number,
    arg?: unknown,
  ): void;
}

/** Where the sources of global bonuses register. */
export interface AttrSources {
  AddModelSort(type: SystemAttrType, model: AttrModelBase): void;
}

const noWindows: Windows = {
  OnInit() {},
  OnUpdate() {},
  OpenWin() {},
  CloseWin() {},
  CloseAllWin() {},
  CheckViewIsOpen: () => false,
  CheckViewIsOpenAndLoadOver: () => false,
  JumpView: () => false,
};

const noStates: GameStates = {
  isInitState: false,
  GetCurState: () => StateType.Login,
  IsChangerOver: () => false,
  changeState() {},
  loadToState() {},
};

/** What lower rooms ask of higher ones. The start of the game puts the real ones here. */
export const ports = {
  windows: noWindows,
  states: noStates,
  attributes: { AddModelSort() {} } as AttrSources,
  /** Goes on when all windows can be opened: the login is there before them. */
  WithWindows: (goOn: () => void) => goOn(),
  /** Brings what signing in needs: the login is there before it. */
  LoadFeatures: () => Promise.resolve(),
  /** Asks a phone's shell to report the changes of its network. */
  RegisterNetwork: () => {},
};
