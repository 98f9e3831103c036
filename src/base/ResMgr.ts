import { Callback, loader, Prefab, UiPackage } from "../engine";
import type { IconRecord } from "../shared/tables/files";
import { Dictionary } from "./Dictionary";
import { FIleUtils } from "./FIleUtils";
import { glog, LogTag } from "./glog";
import { GElement, ObjectFactory } from "./pool";

export enum LoadType {
  /** Assets, through the engine's loader. */
  EngineLoad = 0,
  /** UI packages, through the UI kit. */
  PackageLoad = 1,
}

export type Progress = (share: number) => void;

/** What a load takes behind the addresses and their kind. */
export type LoadArguments<Result> = [
  loadSuccess?: ((result: Result) => void) | null,
  loadProgress?: Progress | null,
  isRelease?: boolean,
  loadFail?: (() => void) | null,
];

/** One asset of a load group. */
export class GResInfo extends GElement {
  url = "";
  loadType = LoadType.EngineLoad;
  private _fuiPackage: UiPackage | null = null;

  /** The key of a UI package is its address without ".fui"; any other asset's key is its address. */
  GetFuiUrl(): string {
    return this.loadType === LoadType.PackageLoad ? this.url.replace(".fui", "") : this.url;
  }

  SetFairyUiPackage(fuiPackage: UiPackage): void {
    this._fuiPackage = fuiPackage;
    this.AddFairyRefCount(this.GetFuiUrl());
  }

  AddFairyRefCount(key: string): void {
    ResMgr.fairyReferenceMap.Set(key, this.GetRefCount(key) + 1);
  }

  RemoveRefCount(key: string): void {
    const count = this.GetRefCount(key);
    if (count > 1) ResMgr.fairyReferenceMap.Set(key, count - 1);
    else ResMgr.fairyReferenceMap.Remove(key);
  }

  GetRefCount(key: string): number {
    return ResMgr.fairyReferenceMap.Get(key) ?? 0;
  }

  override OnDispose(): void {
    if (this.loadType === LoadType.PackageLoad) this.releasePackage();
    else this.releaseAsset();
    this._fuiPackage = null;
    this.url = "";
  }

  private releaseAsset(): void {
    // The loader keeps a download that another group waits for, and an asset lives on where it is shown.
    loader.cancelLoadByUrl(this.url);
    loader.clearRes(this.url);
  }

  private releasePackage(): void {
    // A package that did not load took no reference.
    if (!this._fuiPackage) return;
    const key = this.GetFuiUrl();
    this.RemoveRefCount(key);
    if (this.GetRefCount(key) > 0 || ResMgr.IsAwaited(this.url)) return;
    try {
      UiPackage.remove(key);
    } catch (error) {
      glog.Error("移除包失败", key, (error as Error).stack);
    }
    glog.Log(LogTag.Res, "移除FUI资源包", key);
  }
}

/** Assets that are loaded together and released together. Its pool number is its id. */
export class GResGruop extends GElement {
  loadType = LoadType.EngineLoad;
  /** Without it the group stays for the whole run. */
  isRelease = true;
  isLoad = false;
  /** Release was asked while the group was loading. */
  isCanClean = false;
  /** Nobody waits for it: nothing of it is about to be shown. */
  isAhead = false;
  /** One address was asked for, not a list: its asset is the result. */
  isSingle = false;
  readonly downUrls: GResInfo[] = [];
  private readonly _urlMap = new Dictionary<string, GResInfo>();
  private finish: ((result: unknown) => void) | null = null;
  private loadItem: Progress | null = null;

  /** Each address once. */
  Add(url: string): void {
    if (this._urlMap.ContainsKey(url)) return;
    const info = ObjectFactory.Pop(GResInfo);
    info.url = url;
    info.loadType = this.loadType;
    this.downUrls.push(info);
    this._urlMap.Set(url, info);
  }

  Has(url: string): boolean {
    return this._urlMap.ContainsKey(url);
  }

  /** The handler gets the asset of a single address, true for a list, or nothing after a failure. */
  OnCompletion(handler: (result: unknown) => void): void {
    this.finish = handler;
  }

  OnItemCompletion(handler: Progress | null): void {
    this.loadItem = handler;
  }

  GetFairyAssets(): string[] {
    return this.downUrls.map((info) => info.GetFuiUrl());
  }

  Start(): void {
    this.isLoad = true;
    const progress = this.loadItem && Callback.make(null, this.loadItem);
    if (this.loadType === LoadType.PackageLoad) {
      const completion = Callback.make(this, this.packagesLoaded, null, true);
      UiPackage.load(this.GetFairyAssets(), completion, progress, this.isAhead);
    } else {
      const records = this.downUrls.map(({ url }) => ({ url, ahead: this.isAhead }));
      const completion = Callback.make(this, this.loaded, null, true);
      loader.load(this.isSingle && !this.isAhead ? records[0].url : records, completion, progress);
    }
  }

  /** Asks for the release; a group still loading is released when its load ends, without a word. */
  Clean(): void {
    ResMgr.RemoveGruop(this.GetId());
  }

  /** Binds each package to the address that it came from. */
  AddFuiPack(packages: readonly UiPackage[]): void {
    for (const fuiPackage of packages) {
      const info =
        this._urlMap.Get(FIleUtils.GetFuiPath(fuiPackage.name)) ??
        this._urlMap.Get(FIleUtils.GetFuiPath(fuiPackage.name, true));
      info?.SetFairyUiPackage(fuiPackage);
    }
  }

  override OnDispose(): void {
    const infos = this.downUrls.splice(0);
    this._urlMap.Clear();
    for (const info of infos) info.Dispose();
    this.finish = null;
    this.loadItem = null;
    this.isRelease = true;
    this.isAhead = false;
    this.isLoad = false;
    this.isCanClean = false;
  }

  /** The kit spreads the list of packages into arguments. */
  private packagesLoaded(...packages: UiPackage[]): void {
    this.AddFuiPack(packages);
    this.loaded(this.isSingle ? packages[0] : true);
  }

  private loaded(result: unknown): void {
    this.isLoad = false;
    if (this.isCanClean) this.Clean();
    else this.finish?.(result);
  }
}

/** The one door to assets and UI packages. */
export class ResMgr {
  /** Groups that load or wait for their release, by id. */
  private static readonly _gResGruopMap = new Dictionary<number, GResGruop>();
  /** Number of groups that hold a UI package, by its key. */
  static readonly fairyReferenceMap = new Dictionary<string, number>();
  /** UI package of each image, and the further packages of images that several hold. */
  static readonly _itemUrlDic = new Dictionary<string, string>();
  static readonly _repItemUrlDic = new Dictionary<string, string[]>();

  /**
   * Loads one address or a list as a group. On success the handler gets the asset, or true for a list;
   * otherwise the failure is logged and `loadFail` runs. A list of UI packages always succeeds: whoever needs
   * one looks for it.
   */
  static LoadAsset<Asset = unknown>(
    downUrl: string,
    loadType: LoadType,
    ...how: LoadArguments<Asset>
  ): GResGruop;
  static LoadAsset(downUrl: readonly string[], loadType: LoadType, ...how: LoadArguments<true>): GResGruop;
  static LoadAsset(
    downUrl: string | readonly string[],
    loadType: LoadType,
    ...[loadSuccess, loadProgress = null, isRelease = true, loadFail]: LoadArguments<never>
  ): GResGruop {
    const group = ObjectFactory.Pop(GResGruop);
    this._gResGruopMap.Set(group.GetId(), group);
    group.loadType = loadType;
    group.isRelease = isRelease;
    group.isAhead = !isRelease && !loadSuccess;
    group.isSingle = typeof downUrl === "string";
    for (const url of typeof downUrl === "string" ? [downUrl] : downUrl) group.Add(url);
    group.OnItemCompletion(loadProgress);
    group.OnCompletion((result) => {
      // No owner will release such a group.
      if (!isRelease) this._gResGruopMap.Remove(group.GetId());
      if (result) {
        loadSuccess?.(result as never);
      } else {
        glog.Error("加载资源失败：", String(downUrl));
        loadFail?.();
      }
    });
    group.Start();
    return group;
  }

  /** Releases a group, unless it was made to stay. */
  static RemoveGruop(id: number): void {
    const group = this._gResGruopMap.Get(id);
    if (!group?.isRelease) return;
    if (group.isLoad) {
      group.isCanClean = true;
      return;
    }
    this._gResGruopMap.Remove(id);
    group.Dispose();
  }

  /** Whether a group that is still loading lists the address: it takes its references when it is done. */
  static IsAwaited(url: string): boolean {
    return this._gResGruopMap.Values().some((group) => group.isLoad && group.Has(url));
  }

  static cancelLoadByUrl(url: string): void {
    loader.cancelLoadByUrl(url);
  }

  /** Drops every load that has not started. */
  static clearUnLoaded(): void {
    loader.clearUnLoaded();
  }

  /** Drops assets from the cache, those that a prefab needs too. */
  static ClearUrlAssets(urls: readonly string[]): void {
    for (const url of urls) {
      const asset = loader.getRes(url);
      if (!asset) continue;
      // Dropped first: two prefabs that need each other end here.
      loader.clearRes(url);
      if (asset instanceof Prefab) this.ClearUrlAssets(asset.needs);
    }
  }

  /** Fills the icon index from its file. */
  static SetIcons(records: readonly IconRecord[]): void {
    this._itemUrlDic.Clear();
    this._repItemUrlDic.Clear();
    for (const { name, package: packageName } of records) {
      if (!this._itemUrlDic.ContainsKey(name)) {
        this._itemUrlDic.Set(name, packageName);
        continue;
      }
      const more = this._repItemUrlDic.Get(name);
      if (more) more.push(packageName);
      else this._repItemUrlDic.Set(name, [packageName]);
    }
    glog.Log(LogTag.Debug, "重复资源Dic", this._repItemUrlDic);
  }
}
