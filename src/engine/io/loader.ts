import type { Callback } from "../core/callback";

export type AssetKind =
  | "json"
  | "text"
  | "prefab"
  | "scene"
  | "texture"
  | "atlas"
  | "skeleton"
  | "clip"
  | "font"
  | "sound"
  | "binary"
  | "package";

export interface LoadRecord {
  url: string;
  type?: AssetKind;
  priority?: number;
}

/** The asset loader with its cache. */
export declare class Loader {
  readonly retryNum: number;
  /** Downloads again this often before it gives up. */
  setRetryNum(times: number): void;
  /** Parallel downloads; 0 stops. */
  maxLoader: number;
  readonly queued: number;
  readonly running: number;
  /** Starts the first queued download by hand. */
  next(): void;
  /**
   * The completion runs exactly once and always later: with the resource or null, for a list with true or false.
   * Progress runs from 0 to 1.
   */
  load(
    url: string | readonly LoadRecord[],
    complete?: Callback | null,
    progress?: Callback | null,
    type?: AssetKind,
    priority?: number,
  ): void;
  getRes<T = unknown>(url: string): T | null;
  isLoading(url: string): boolean;
  /** Forgets an address; what is still drawn stays. */
  clearRes(url: string): void;
  cancelLoadByUrl(url: string): void;
  clearUnLoaded(): void;
  /** Makes a resource known under a further address. */
  cacheRes(url: string, resource: unknown): void;
  /** How each kind is made of its bytes; the rooms of the engine register theirs. */
  static register(
    type: AssetKind,
    endings: readonly string[],
    load: (url: string, fullUrl: string) => Promise<unknown>,
  ): void;
}

export declare const loader: Loader;
