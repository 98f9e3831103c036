import { guard, UiComponent, UiPackage } from "../engine";
import { type EventName, EventSystem, type Listening, type Sent } from "./EventSystem";
import { glog, LogTag } from "./glog";
import { GElement } from "./pool";
import { type GResGruop, type LoadArguments, LoadType, type Progress, ResMgr } from "./ResMgr";

/** Where a window's component is found; rows of the window table have more. */
export interface ViewSource {
  /** Packages that the window needs besides its own. */
  DependAsset: readonly string[];
  /** Files that it shows beside its packages: what does not come leaves a hole, but keeps no window closed. */
  Pictures?: readonly string[];
  /** File of its own package. */
  Url: string;
  UIPackName: string;
  WinName: string;
}

/**
 * The base of everything that owns children, bus listeners and loaded assets for a while,
 * and gives all of them back when it is disposed.
 */
export class GNode extends GElement {
  /** Group of the last load. */
  private _gResGruop: GResGruop | null = null;
  private readonly _assetList: string[] = [];
  private readonly _childNodes: GNode[] = [];
  /** Rises with each disposal. */
  private _life = 0;

  /** On success the handler gets the asset, or true for a list. The node's disposal releases its last load. */
  LoadAsset<Asset = unknown>(url: string, loadType: LoadType, ...how: LoadArguments<Asset>): void;
  LoadAsset(urls: readonly string[], loadType: LoadType, ...how: LoadArguments<true>): void;
  LoadAsset(
    url: string | readonly string[],
    loadType: LoadType,
    ...[loadSuccess, loadProgress, isRelease, loadFail]: LoadArguments<never>
  ): void {
    this._gResGruop = ResMgr.LoadAsset(
      url as string,
      loadType,
      this.whileAlive(loadSuccess),
      this.whileAlive(loadProgress),
      isRelease,
      this.whileAlive(loadFail),
    );
  }

  /** Loads a window's packages and pictures, and makes its component. `failed` runs when there is none. */
  LoadView(
    row: ViewSource,
    loaded: (view: UiComponent) => void,
    progress?: Progress | null,
    failed?: (() => void) | null,
  ): void {
    this._assetList.length = 0;
    this._assetList.push(...row.DependAsset, row.Url);
    const pictures = row.Pictures ?? [];
    let waiting = pictures.length > 0 ? 2 : 1;
    const arrived = () => {
      if (--waiting === 0) this.viewLoaded(row, loaded, failed);
    };
    if (pictures.length > 0) this.LoadAsset(pictures, LoadType.EngineLoad, arrived, null, false, arrived);
    this.LoadAsset(this._assetList, LoadType.PackageLoad, arrived, progress);
  }

  AddNode(node: GNode): void {
    this._childNodes.push(node);
  }

  /** The child is neither hidden nor disposed. */
  RemoveNode(node: GNode): void {
    const index = this._childNodes.indexOf(node);
    if (index >= 0) this._childNodes.splice(index, 1);
  }

  GetNode(index: number): GNode | undefined {
    return this._childNodes[index];
  }

  /** Only this node sees the argument, its children don't. */
  Enable(arg?: unknown): void {
    this.OnEnable(arg);
    for (const node of this._childNodes) node.Enable();
  }

  Hide(): void {
    this.OnHide();
    for (const node of this._childNodes) node.Hide();
  }

  OnEnable(_arg?: unknown): void {}
  OnHide(): void {}

  /** Name the node as owner: its disposal then removes the listener. */
  AddEvent<Name extends EventName>(...listening: Listening<Name>): void {
    EventSystem.AddEvent(...listening);
  }

  DispatchEvent<Name extends EventName>(name: Name, ...data: Sent<Name>): void {
    EventSystem.DispatchEvent(name, ...data);
  }

  /** Subclasses call it first, then release what they hold themselves. */
  override OnDispose(): void {
    for (const node of this._childNodes.splice(0)) guard(node, node.Dispose);
    super.OnDispose();
    this._life++;
    EventSystem.RemoveCallerEvent(this);
    this._assetList.length = 0;
    this._gResGruop?.Clean();
    this._gResGruop = null;
  }

  /** The handler, for as long as the node is not disposed. */
  private whileAlive<Args extends unknown[]>(handler?: ((...args: Args) => void) | null) {
    const life = this._life;
    return (...args: Args): void => {
      if (this._life === life) handler?.(...args);
    };
  }

  private viewLoaded(
    { UIPackName, WinName }: ViewSource,
    loaded: (view: UiComponent) => void,
    failed?: (() => void) | null,
  ): void {
    const fuiPackage = UiPackage.getByName(UIPackName);
    glog.Log(LogTag.Res, "加载界面资源返回", UIPackName, fuiPackage);
    const missing = `fui界面资源包不存在Pack=${UIPackName} winName = ${WinName}`;
    if (!fuiPackage) glog.Log(LogTag.Res, `${missing},请确认${WinName}是否导出`);
    const view = UiPackage.create(UIPackName, WinName);
    if (view instanceof UiComponent) {
      loaded(view);
    } else {
      glog.Error(LogTag.Res, missing);
      failed?.();
    }
  }
}
