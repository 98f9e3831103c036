import {
  CLanguage,
  EventSystem,
  GameEvent,
  glog,
  LogTag,
  ObjectFactory,
  Singleton,
  TimeMgr,
  type WaitSign,
  type WindowName,
  type Windows,
} from "../../base";
import { Events, guard, stage, type UiComponent } from "../../engine";
import { Adaptive } from "../effects/Adaptive";
import { AddNotify_C } from "../notice/notify";
import { CommItemTipsMgr } from "../tips/CommItemTipsMgr";
import type { BaseView } from "../view/BaseView";
import type { UIChildView } from "../view/UIChildView";
import { picturesOf, WinConfig, type WindowArg, type WinRow } from "../windows";
import { GuideFilter } from "./GuideFilter";
import { JumpView } from "./jump";
import { ViewCell } from "./layers";
import { PopUpQueues } from "./PopUpQueues";
import { guardTaps } from "./TapGuard";
import type { UIViewGroup } from "./UIViewGroup";
import { ViewLayers } from "./ViewLayers";
import { WinArg } from "./WinArg";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** The text of the wait indicator, and how dark its mask is. */
    Event_ShowWaitView: WaitSign;
    Event_HideWaitView: [];
    /** The player waits no longer for what is loading. */
    Event_WaitGivenUp: [];
    Event_ViewClose: [name: string];
    Event_HideGm: [show: boolean];
  }
}

type Callback = (() => void) | null;

/** Home screen with its pages and balances, and the login: without them there is nothing to go back to. */
const grounds = [ViewCell.UIBottom, ViewCell.UIBottom1, ViewCell.Money];

/** Opens and closes all windows of the game, by name. */
export class UIMgr implements Windows {
  private readonly layers = new ViewLayers();
  /** Windows from the start of their opening until they are gone: loading, shown, hidden or closing. */
  private readonly _allWinMap = new Map<WindowName, BaseView>();
  /** Windows that wait for their turn have theirs here too. */
  private readonly _viewArgMap = new Map<string, WinArg>();
  /** Closed windows that are ready to come back. */
  private readonly _cacheCloseWin = new Map<string, BaseView>();
  private readonly _loadWinMap = new Set<string>();
  /** Windows that have loaded before: they come without the wait indicator. */
  private readonly _LoadFinshViewAsset = new Set<string>();
  private readonly queues = new PopUpQueues(this.layers.groups);
  private readonly guide = new GuideFilter();

  static get Instance(): UIMgr {
    return Singleton(UIMgr);
  }

  OnInit(): void {
    stage.addChild(this.root.node);
    guardTaps(this.root.node);
    stage.on(Events.Resize, Adaptive, Adaptive.resize);
    Adaptive.resize();
    EventSystem.AddEvent(GameEvent.Event_Game_GameStateChange, this, this.changeState);
    EventSystem.AddEvent(GameEvent.Event_NetworkStatusChange, this, this.NetWorkChangeState);
    EventSystem.AddEvent("Event_WaitGivenUp", this, this.GiveUpLoads);
  }

  /** All layers stand in it. */
  get root(): UiComponent {
    return this.layers.root;
  }

  GetViewGroup(layer: ViewCell): UIViewGroup {
    return this.layers.Get(layer);
  }

  // Questions

  GetWin(name: string): BaseView | undefined {
    return this._allWinMap.get(name as WindowName);
  }

  GetWinArg(name: string): WinArg | undefined {
    return this._viewArgMap.get(name);
  }

  /** Loading, hidden and closing windows count as open, waiting ones don't. */
  CheckViewIsOpen(name: WindowName): boolean {
    return this._allWinMap.has(name);
  }

  CheckViewIsOpenAndLoadOver(name: WindowName): boolean {
    return this.CheckViewIsOpen(name) && !this.CheckViewOnLoad(name);
  }

  CheckViewOnLoad(name: WindowName): boolean {
    return this._loadWinMap.has(name);
  }

  // Opening

  /** Shows an open window again with the new argument. `opened` runs only after a load, `closed` when it is gone. */
  OpenWin<Name extends WindowName>(
    name: Name,
    arg?: WindowArg<Name>,
    opened: Callback = null,
    closed: Callback = null,
  ): void {
    const row = WinConfig[name];
    if (!row) {
      glog.Log(LogTag.WinLog, `WinConfig未配置界面信息${name}`);
      return;
    }
    if (!this.guide.OnGuideCanOpenView(row)) return;
    if (this.CheckViewOnLoad(name)) {
      glog.Log(LogTag.WinLog, "界面正在加载", name);
      // Only the dialog takes it: no question may be lost.
      this.GetWin(name)!.Enable(arg);
      if (!row.isAside) this.ShowWait();
      return;
    }
    this.SetWinArg(name, arg, opened, closed);
    if (this.CheckViewIsOpen(name)) {
      this.ShowView(name, true, arg);
      glog.Log(LogTag.WinLog, "界面已经打开", name);
      return;
    }
    if (this.queues.AddWaitView(row.ViewCell, name)) return;
    if (this._cacheCloseWin.has(name)) this.reopen(row);
    else this.create(row);
  }

  private SetWinArg(name: string, arg: unknown, opened: Callback, closed: Callback): void {
    const record = ObjectFactory.Pop(WinArg);
    record.arg = arg;
    record.openFun = opened;
    // Whoever waits for the window's end goes on waiting when it is opened again without a callback.
    record.closeFun = closed ?? this._viewArgMap.get(name)?.closeFun;
    this.ForgetArg(name);
    this._viewArgMap.set(name, record);
  }

  private reopen(row: WinRow): void {
    const view = this._cacheCloseWin.get(row.WinName)!;
    this._cacheCloseWin.delete(row.WinName);
    this.enter(view);
    if (this.isSound(view, () => view.SetActive(true))) this.LoadFinish(view.viewIns!, row);
  }

  private create(row: WinRow): void {
    const { WinName: name, Clasee, ViewCell: layer } = row;
    const view = guard(null, () => ObjectFactory.Pop(Clasee)) as BaseView | undefined;
    if (!view) {
      this.RemoveArg(name);
      this.OpenWaitView(layer);
      return;
    }
    view.viewCell = layer;
    view.winName = name as WindowName;
    view.winClassType = Clasee;
    view.backScene = row.Backdrop;
    this._loadWinMap.add(name);
    this.enter(view);
    if (!row.isAside && !this._LoadFinshViewAsset.has(name)) this.ShowWait();
    const loaded = (component: UiComponent) => {
      this.LoadFinish(component, row);
      this._LoadFinshViewAsset.add(name);
      // Who waits for something else goes on waiting.
      if (!row.isAside) EventSystem.DispatchEvent(GameEvent.Event_HideWaitView);
    };
    view.LoadView({ ...row, Pictures: picturesOf(row) }, loaded, null, () => this.fail(view));
  }

  private ShowWait(): void {
    EventSystem.DispatchEvent(GameEvent.Event_ShowWaitView, [CLanguage.GetText("c288"), 0.3]);
  }

  /** What the player has asked for does not stay away without a word. */
  private fail(view: BaseView): void {
    const row = WinConfig[view.winName];
    this.remove(view, false);
    if (!row?.isAside) AddNotify_C(CLanguage.GetText("c440"));
  }

  private GiveUpLoads(): void {
    for (const name of [...this._loadWinMap]) {
      const { isAside, ViewCell: layer } = WinConfig[name]!;
      if (!isAside && !grounds.includes(layer)) this.CloseWin(name as WindowName);
    }
  }

  private enter(view: BaseView): void {
    this._allWinMap.set(view.winName, view);
    this.GetViewGroup(view.viewCell).AddWin(view);
  }

  private LoadFinish(component: UiComponent, row: WinRow): void {
    const { WinName: name, ViewCell: layer } = row;
    const view = this.GetWin(name);
    // The window may have closed itself when it was shown.
    if (!view) return;
    this._loadWinMap.delete(name);
    this.GetViewGroup(layer).AddWinIns(component);
    if (!row.isHideLowCell) this.queues.HideLowViewCellPop(layer);
    if (!this.isSound(view, () => view.OnLoad(component))) return;
    const { openFun } = this._viewArgMap.get(name) ?? {};
    if (openFun && this.GetWin(name) === view) guard(null, openFun);
    this.layers.OptUIBottomView();
    if (layer === ViewCell.View_3d) this.layers.Scale();
  }

  /** Runs a step of the opening. A window whose code fails is taken away again: half made, it would block others. */
  private isSound(view: BaseView, open: () => void): boolean {
    const isDone = guard(null, () => {
      open();
      return true;
    });
    if (!isDone) this.fail(view);
    return isDone === true;
  }

  /** Shows or hides an open window; it goes on counting as open. */
  ShowView(name: string, show: boolean, arg?: unknown): void {
    const view = this.GetWin(name);
    if (view) guard(view, view.SetActive, [show, arg]);
  }

  JumpView(id: number, opened: Callback = null, closed: Callback = null): boolean {
    return JumpView(id, opened, closed);
  }

  // Closing

  /** Asks the window to close; it is gone after its animation. */
  CloseWin(name: WindowName): void {
    const view = this._allWinMap.get(name);
    if (view) guard(view, view.ExeCloseAnim);
  }

  /** Called by the window itself when it has closed. */
  RemoveView(name: string): void {
    const view = this.GetWin(name);
    if (view) this.remove(view, WinConfig[name]?.IsCache === true);
  }

  private remove(view: BaseView, isCached: boolean): void {
    const { winName: name, viewCell: layer } = view;
    if (this.GetWin(name) !== view) return;
    glog.Log(LogTag.WinLog, `移除${name}`);
    this._allWinMap.delete(name);
    this.GetViewGroup(layer).RemoveWin(name);
    // The load of a window that is gone never reports its end.
    if (this._loadWinMap.delete(name) && !WinConfig[name]?.isAside) {
      EventSystem.DispatchEvent(GameEvent.Event_HideWaitView);
    }
    if (layer === ViewCell.View_3d) this.layers.Scale();
    this.RemoveArg(name);
    // The close callback may have opened the window anew.
    if (isCached && view.viewIns && !this.CheckViewIsOpen(name)) this.keep(view);
    else guard(view, view.Dispose);
    this.layers.OptUIBottomView();
    this.OpenWaitView(layer);
    this.guide.RemoveTabParent(name);
    EventSystem.DispatchEvent(GameEvent.Event_ViewClose, name);
  }

  private keep(view: BaseView): void {
    TimeMgr.clearAll(view);
    EventSystem.RemoveCallerEvent(view);
    guard(view, view.SetActive, [false]);
    this._cacheCloseWin.set(view.winName, view);
  }

  /** Tells who waits for the window's end. When they open it anew, that opening has a record of its own. */
  private RemoveArg(name: string): void {
    const closed = this._viewArgMap.get(name)?.closeFun;
    this.ForgetArg(name);
    if (closed) guard(null, closed);
  }

  private ForgetArg(name: string): void {
    this._viewArgMap.get(name)?.Dispose();
    this._viewArgMap.delete(name);
  }

  /** Lets the next window of the layer in. One that the tutorial refuses is forgotten. */
  private OpenWaitView(layer: ViewCell): void {
    const group = this.GetViewGroup(layer);
    let name = this.queues.GetWaitOpenViewName(layer);
    while (name) {
      const { arg, openFun, closeFun } = this._viewArgMap.get(name) ?? {};
      this.OpenWin(name as WindowName, arg, openFun, closeFun);
      if (group.IsOpenView()) return;
      this.ForgetArg(name);
      name = this.queues.GetWaitOpenViewName(layer);
    }
    this.queues.ShowLowViewCellPop(layer);
  }

  /** All but those that stay. Nobody is told: what waits or was to follow belongs to the state that ends. */
  CloseAllWin(): void {
    this.queues.Clear();
    for (const [name, record] of this._viewArgMap) {
      // One that stays but still loads has yet to read its argument.
      if (WinConfig[name]?.Filter && this._loadWinMap.has(name)) record.openFun = record.closeFun = null;
      else this.ForgetArg(name);
    }
    for (const name of [...this._allWinMap.keys()]) if (!WinConfig[name]?.Filter) this.CloseWin(name);
    this.guide.Clear();
    CommItemTipsMgr.Ins.CloseView(true);
  }

  Clear(): void {
    this.queues.Clear();
    this.guide.ClearGuide();
    this._LoadFinshViewAsset.clear();
  }

  // Game state and network

  private changeState(): void {
    this.GetViewGroup(ViewCell.View_3d).CloseAllView();
    this.layers.Scale();
  }

  /** What waits for the network will not end. */
  private NetWorkChangeState(): void {
    EventSystem.DispatchEvent(GameEvent.Event_HideWaitView);
  }

  // Tutorial

  AddTabChildView(parent: string, pages: UIChildView): void {
    this.guide.AddTabChildView(parent, pages);
  }

  /** Closes what would stand in the way of a step in that window. The player can open nothing else until the step ends. */
  OpenGuideViewLogic(name = ""): void {
    EventSystem.DispatchEvent(GameEvent.Event_HideGm, false);
    this.guide.SetGuideCannotCloseView(name);
    for (let layer = ViewCell.UIBottom2; layer <= ViewCell.UITop; layer++) {
      for (const view of this.GetViewGroup(layer).viewList.toReversed()) {
        if (!this.guide.Keeps(view.winName)) view.CloseWin();
      }
    }
  }

  ClearGuide(): void {
    this.guide.ClearGuide();
  }

  // Frame

  OnUpdate(): void {
    this._allWinMap.forEach(update);
  }
}

function update(view: BaseView): void {
  if (view.Update) guard(view, view.Update);
}
