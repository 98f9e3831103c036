import {
  type ArgsOf,
  type Class,
  type EventName,
  GameEvent,
  glog,
  LogTag,
  ObjectFactory,
  TimeMgr,
  type WindowName,
} from "../../base";
import { guard, type Node2D, type Sprite, type UiComponent, type UiObject } from "../../engine";
import { Adaptive } from "../effects/Adaptive";
import { RTMgr } from "../effects/RTMgr";
import { Scene3DMgr } from "../effects/Scene3DMgr";
import { ViewCell, ViewCellNoAnim } from "../manager/layers";
import { UIMgr } from "../manager/UIMgr";
import { findComponent } from "./children";
import { ViewEffects } from "./ViewEffects";
import { ViewNode } from "./ViewNode";
import { ViewAnimOper, ViewPopAnimSize } from "./ViewPopAnimSize";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** The window that has just been shown. */
    Event_MoveMoneyItems: [winName: string];
  }
}

type Callback = (() => void) | null;

export enum ViewAnimState {
  NoAnim = 0,
  OPenAnimState = 1,
  CloseAnim = 2,
}

/** A window is away until its component loads, and again when it rests in the cache. */
enum Stage {
  Away = 0,
  Loading = 1,
  /** Closed by one of its own hooks. */
  Unwanted = 2,
  Open = 3,
}

/**
 * The base of all windows. At each load the hooks run in the order in which they stand here; a window from the cache
 * loads again, so parts and effects are to be made by `MakeCell`, `MakeList` and `CreateSp`, which keep them.
 */
export class BaseView extends ViewNode {
  winName = "" as WindowName;
  viewCell = ViewCell.UIBottom;
  winClassType: Class<BaseView> = BaseView;
  viewAnimState = ViewAnimState.NoAnim;
  /** The moving picture behind it, which comes and goes with the window. */
  backScene: string | undefined;

  /** The window's component, from `OnLoad` on. */
  protected _viewIns: UiComponent = null!;
  /** The whole window springs open, not its child "AnimNode". To be set before `InitCell`. */
  protected _playOpenAnim = false;
  /** What keeps clear of a notch: the child "Node", else "NodeNoWx". */
  protected _node: UiComponent | null = null;
  /** The child "AnimNode", which springs open. */
  protected _animNode: UiComponent | null = null;
  protected _batchingNode: UiComponent | null = null;
  protected _Mask: UiObject | null = null;
  #active = true;
  #stage = Stage.Away;
  #isRunAnim = false;
  #animator: ViewPopAnimSize | null = null;
  /** Whether "AnimNode" takes taps by itself, kept while the window closes. */
  #tookTaps: boolean | undefined;
  readonly #effects = new ViewEffects();
  /** How far nodes have been moved down for the screen. */
  readonly #moved = new Map<UiObject, number>();

  get viewIns(): UiComponent | null {
    return this._viewIns;
  }

  get Active(): boolean {
    return this.#active;
  }

  // Hooks

  /** Read the argument (`GetViewData`) and the models. */
  OnInitData(): void {}

  /** Find the children. Call the base first. */
  OnInitUI(): void {
    const view = this._viewIns;
    view.getChild("CloseBtn")?.onClick(this, this.CloseWin);
    this._node = findComponent(view, "Node") ?? findComponent(view, "NodeNoWx");
    if (this._node) this.Adaptive(this._node);
    this._animNode = findComponent(view, "AnimNode");
    this._batchingNode = findComponent(this._animNode, "BatchingNode");
    this._Mask = view.getChild("Mask");
    this._Mask?.onClick(this, this.CloseWin);
  }

  /** Make panels and lists. */
  InitCell(): void {}
  OnBtnClick(): void {}
  /** Listen to events, with the window as owner. */
  OnEvent(): void {}
  SetDrawCallOptimize(): void {}
  /** The window has sprung open. */
  OpenViewAnimOver(): void {}
  /** The window goes; panels, lists and listeners are gone already. */
  OnReleaseUI(): void {}

  // Life

  /** A hook that closes the window is the last one to run. */
  OnLoad(view: UiComponent): void {
    this._viewIns = view;
    view.name = this.winName;
    this.#effects.LoadAgain();
    this.#stage = Stage.Loading;
    const { OnInitData, OnInitUI, InitCell, OnBtnClick, OnEvent, SetDrawCallOptimize } = this;
    const hooks = [OnInitData, OnInitUI, InitCell, OnBtnClick, OnEvent, this.#appear, SetDrawCallOptimize];
    for (const hook of hooks) {
      hook.call(this);
      if (this.#isUnwanted) {
        this.#leave();
        return;
      }
    }
    this.#stage = Stage.Open;
  }

  #appear(): void {
    const view = this._viewIns;
    view.makeFullScreen();
    this.viewAnimState = ViewAnimState.NoAnim;
    if (this.#isAnimated) this.PlayerAnim(ViewAnimOper.Open);
    view.visible = this.#active;
    this.#ShowBackScene(this.#active);
    if (this.#active) this.DispatchEvent(GameEvent.Event_MoveMoneyItems, this.winName);
  }

  /** Counts too while the window loads. */
  SetActive(show: boolean, arg?: unknown): void {
    this.#active = show;
    if (this._viewIns) {
      this._viewIns.visible = show;
      this.#ShowBackScene(show);
    }
    if (show) this.Enable(arg);
    else this.Hide();
  }

  #ShowBackScene(show: boolean): void {
    if (!this.backScene) return;
    if (show) Scene3DMgr.Ins.ShowScene(this.backScene);
    else Scene3DMgr.Ins.HideScene(this.backScene);
  }

  override Enable(arg?: unknown): void {
    if (!this._viewIns) return;
    super.Enable(arg);
    this.DispatchEvent(GameEvent.Event_MoveMoneyItems, this.winName);
  }

  override Hide(): void {
    if (this._viewIns) super.Hide();
  }

  CloseWin(): void {
    UIMgr.Instance.CloseWin(this.winName);
  }

  /** The window manager asks the window to go. One that nobody has seen yet goes without a motion. */
  ExeCloseAnim(): void {
    if (this.#stage === Stage.Loading) this.#stage = Stage.Unwanted;
    if (this.#isUnwanted) return;
    if (this.#stage === Stage.Away || ViewCellNoAnim[this.viewCell] || !this.#isAnimated) {
      this.#leave();
    } else if (this.viewAnimState !== ViewAnimState.CloseAnim) {
      this.PlayerAnim(ViewAnimOper.Close);
    }
  }

  get #isUnwanted(): boolean {
    return this.#stage === Stage.Unwanted;
  }

  #leave(): void {
    this.#TakeTaps(true);
    this.#stage = Stage.Away;
    this.viewAnimState = ViewAnimState.NoAnim;
    UIMgr.Instance.RemoveView(this.winName);
  }

  /** Goes on after a failure: what a window leaves behind would stay for the whole run. */
  override OnDispose(): void {
    glog.Log(LogTag.WinLog, "BaseView OnDispose", this.winName);
    super.OnDispose();
    guard(this, this.OnReleaseUI);
    RTMgr.Ins.ReleaseRt(this);
    this.#ShowBackScene(false);
    TimeMgr.clearAll(this);
    this.#effects.Clear();
    this.#animator?.Dispose();
    this._viewIns?.dispose();
    this._viewIns = null!;
    // Windows are made anew each time: the pool of a class would only keep the present one.
    ObjectFactory.UnInitObjectPool(this.winClassType);
  }

  /** While the window closes a second quick tap still finds its buttons, but must not act again. */
  #TakeTaps(isOpen: boolean): void {
    const node = this._animNode;
    if (!node) return;
    if (!isOpen) this.#tookTaps ??= node.touchable;
    node.touchable = isOpen && (this.#tookTaps ?? node.touchable);
    if (isOpen) this.#tookTaps = undefined;
  }

  // Motion

  /** True from the start of the opening until it has ended, and while the window closes. */
  GetIsRunAnim(): boolean {
    return this.#isRunAnim;
  }

  PlayerAnim(oper: ViewAnimOper): void {
    const isOpening = oper === ViewAnimOper.Open;
    this.viewAnimState = isOpening ? ViewAnimState.OPenAnimState : ViewAnimState.CloseAnim;
    this.#TakeTaps(isOpening);
    this.#animator?.Dispose();
    this.#animator = ObjectFactory.Pop(ViewPopAnimSize);
    this.#animator.SetPlayAnimFun(() => this.#AnimPlayEnd(oper));
    const target = this._playOpenAnim ? this._viewIns : this._animNode!;
    this.#animator.StartAnim(target, oper, this._viewIns, this._playOpenAnim, this.viewCell);
    this.#isRunAnim = true;
  }

  #AnimPlayEnd(oper: ViewAnimOper): void {
    this.#animator?.Dispose();
    this.#animator = null;
    if (oper === ViewAnimOper.Close) {
      this.#leave();
    } else {
      this.viewAnimState = ViewAnimState.NoAnim;
      this.#isRunAnim = false;
      this.OpenViewAnimOver();
    }
  }

  get #isAnimated(): boolean {
    return this._playOpenAnim || this._animNode !== null;
  }

  // For subclasses

  /** Shows news. Nobody sees a hidden window: it takes none, and catches up in `OnEnable`. */
  protected Follow<Name extends EventName>(name: Name, show: (...args: ArgsOf<Name>) => void): void {
    this.AddEvent(name, this, (...args) => {
      if (this.#active) show.apply(this, args);
    });
  }

  /** What the window was opened with. */
  GetViewData<Arg>(): Arg | null {
    return (UIMgr.Instance.GetWinArg(this.winName)?.arg as Arg | undefined) ?? null;
  }

  /**
   * Moves a node clear of a notch, and with `isWxOff` of a host's close button too. One that fills the window still ends
   * at its lower edge.
   */
  Adaptive(node: UiObject, isWxOff = false): void {
    const offset = Adaptive.GetAdaptOff(isWxOff);
    const before = this.#moved.get(node) ?? 0;
    if (node.height + before >= this._viewIns.height) node.height -= offset - before;
    node.y += offset - before;
    this.#moved.set(node, offset);
  }

  /** A skeletal effect that goes with the window; nothing when there is no such effect. */
  CreateSp(
    effectId: number,
    parent: Node2D,
    loaded: Callback = null,
    over: Callback = null,
  ): number | undefined {
    return this.#effects.Create(effectId, parent, loaded, over);
  }

  /** Shows a model in a picture of the window. */
  CreateRt(
    sprite: Sprite,
    id: number,
    followNode: Node2D | null = null,
    loaded: ((model: Node2D | null) => void) | null = null,
  ): void {
    RTMgr.Ins.CreateViewRt(this, id, sprite, followNode, loaded);
  }
}
