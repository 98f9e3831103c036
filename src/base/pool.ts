import { Dictionary } from "./Dictionary";
import { Statck } from "./Statck";

export type Class<T> = new () => T;

/** An object that a pool can hand out. */
export class GElement {
  /** Changes at every hand-out, -1 while free: late answers to an earlier user are told by it. */
  private _id = -1;
  protected _pool: ObjectPool<GElement> | null = null;

  /** Called once a frame for open windows that have one. */
  Update?(): void;

  SetId(id: number): void {
    this._id = id;
  }

  GetId(): number {
    return this._id;
  }

  Attach(pool: ObjectPool<GElement>): void {
    if (this._pool) throw new Error(`poolObject 创建异常${this}`);
    this._pool = pool;
  }

  UnAttach(): void {
    if (!this._pool) throw new Error(`========poolObject 销毁异常========${this}`);
    this._pool = null;
  }

  Init(): void {
    this.OnInit();
  }

  Dispose(): void {
    this.OnDispose();
    this._pool?.Recovery(this);
    // Only a hook set on the object itself goes; a method of its class stays.
    delete this.Update;
    this._id = -1;
  }

  OnInit(): void {}
  OnDispose(): void {}
}

export enum ReleaseType {
  /** Released by the factory when too many classes have pools. */
  Auto = 0,
}

/** The free objects of one class. */
export class ObjectPool<T extends GElement> {
  private readonly _cacheList = new Statck<T>();

  constructor(
    private readonly _objectType: Class<T>,
    initialCount = 1,
    private readonly _maxCacheNum = 50,
    private readonly _releaseType = ReleaseType.Auto,
  ) {
    for (let i = 0; i < initialCount; i++) this._cacheList.Push(this.Create());
  }

  get ReleaseType(): ReleaseType {
    return this._releaseType;
  }

  get MaxCacheNum(): number {
    return this._maxCacheNum;
  }

  Create(): T {
    return new this._objectType();
  }

  Pop(): T {
    const item = this._cacheList.Pop() ?? this.Create();
    item.Attach(this as unknown as ObjectPool<GElement>);
    item.Init();
    return item;
  }

  /** A full pool leaves the object to its holder. */
  Recovery(item: T): void {
    if (this._cacheList.Length >= this._maxCacheNum) return;
    this._cacheList.Push(item);
    item.UnAttach();
  }

  Dispose(): void {
    this._cacheList.Clear();
  }
}

/** One pool for each class, made when the class is first asked for. */
export class ObjectFactory {
  private static id = 0;
  private static readonly _PoolSize = 10;
  private static readonly _autoObjectPoolMaxNum = 100;
  private static readonly _triggerReleaseLimit = 20;
  private static readonly _objPoolMap = new Dictionary<Class<GElement>, ObjectPool<GElement>>();
  /** Oldest pool first. */
  private static readonly _autoSortKeys: Class<GElement>[] = [];

  static Pop<T extends GElement>(type: Class<T>, poolSize?: number): T;
  static Pop<T extends GElement>(type: Class<T> | null | undefined, poolSize?: number): T | null;
  static Pop<T extends GElement>(type: Class<T> | null | undefined, poolSize?: number): T | null {
    if (!type) return null;
    const pool = this._objPoolMap.Get(type) ?? this.makePool(type, poolSize || this._PoolSize);
    const item = pool.Pop();
    item.SetId(this.GetId());
    return item as T;
  }

  static UnInitObjectPool(type: Class<GElement> | null | undefined): void {
    const pool = type && this._objPoolMap.Get(type);
    if (!pool) return;
    const index = this._autoSortKeys.indexOf(type);
    if (index >= 0) this._autoSortKeys.splice(index, 1);
    pool.Dispose();
    this._objPoolMap.Remove(type);
  }

  /** The next hand-out number; never given twice. */
  static GetId(): number {
    return ++this.id;
  }

  static Clear(): void {
    this._objPoolMap.Clear();
    this._autoSortKeys.length = 0;
  }

  private static makePool(type: Class<GElement>, size: number): ObjectPool<GElement> {
    this.releaseOldest();
    const pool = new ObjectPool(type, 1, size);
    this._objPoolMap.Set(type, pool);
    this._autoSortKeys.push(type);
    return pool;
  }

  private static releaseOldest(): void {
    if (this._autoSortKeys.length <= this._autoObjectPoolMaxNum + this._triggerReleaseLimit) return;
    const excess = this._autoSortKeys.length - this._autoObjectPoolMaxNum;
    for (const type of this._autoSortKeys.slice(0, excess)) this.UnInitObjectPool(type);
  }
}
