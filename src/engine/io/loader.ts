import type { Callback } from "../core/callback";
import { Address } from "./address";
import { Cancelled, downloads } from "./download";
import { installFont } from "./font";

export { type Fetcher, Missing, setFetcher } from "./download";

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

/** What a file needs is loaded ahead for as long as the file is: that is asked anew each time. */
export type Ahead = boolean | (() => boolean);

export const holds = (ahead: Ahead): boolean => (typeof ahead === "function" ? ahead() : ahead);

export interface LoadRecord {
  url: string;
  type?: AssetKind;
  priority?: number;
  /** Nobody is about to look at it: its pictures take no graphics memory until they are shown. */
  ahead?: Ahead;
}

type LoadKind = (url: string, fullUrl: string) => Promise<unknown>;

const kinds = new Map<AssetKind, LoadKind>();
const kindByEnding = new Map<string, AssetKind>();

interface Request {
  /** The resource, or null after a failure. */
  answer: Promise<unknown>;
  priority: number;
  /** A caller wants to hear of the load's end; such a load is not cancelled. */
  awaited: boolean;
  /** Of all callers. */
  ahead: readonly Ahead[];
}

const nothing = Promise.resolve(null);
/** A load without a priority goes before those that have one. */
const first = Number.POSITIVE_INFINITY;
/** On a slow line nobody waits for what is only loaded ahead. */
const last = Number.NEGATIVE_INFINITY;

/** The asset loader with its cache. */
export class Loader {
  /** What is loaded, and what is on its way, by full address. */
  readonly #cache = new Map<string, unknown>();
  readonly #requests = new Map<string, Request>();

  /** Downloads again this often before it gives up. */
  setRetryNum(times: number): void {
    downloads.retries = times;
  }

  /** Parallel downloads; 0 stops. */
  get maxLoader(): number {
    return downloads.limit;
  }

  set maxLoader(parallel: number) {
    downloads.limit = parallel;
  }

  get queued(): number {
    return downloads.queued;
  }

  get running(): number {
    return downloads.running;
  }

  /** Starts the first queued download by hand. */
  next(): void {
    downloads.next();
  }

  /**
   * The completion runs exactly once and always later: with the resource or null, for a list with true or false.
   * Progress runs from 0 to 1.
   */
  load(
    url: string | LoadRecord | readonly LoadRecord[],
    complete?: Callback | null,
    progress?: Callback | null,
    type?: AssetKind,
    priority?: number,
  ): void {
    if (typeof url === "string") void this.#loadOne({ url, type, priority }, complete, progress);
    else if ("url" in url) void this.#loadOne(url, complete, progress);
    else void this.#loadAll(url, complete, progress);
  }

  getRes<T = unknown>(url: string): T | null {
    return (this.#cache.get(Address.format(url)) as T | undefined) ?? null;
  }

  /** Forgets an address; what is still drawn stays. */
  clearRes(url: string): void {
    const fullUrl = Address.format(url);
    const resource = this.#cache.get(fullUrl);
    this.#cache.delete(fullUrl);
    if (isForgettable(resource)) resource.forgotten();
  }

  /** Takes back a download that has not begun, unless somebody waits for it. */
  cancelLoadByUrl(url: string): void {
    const fullUrl = Address.format(url);
    if (!this.#requests.get(fullUrl)?.awaited) downloads.cancel(fullUrl);
  }

  /** Takes back all downloads that have not begun; their loads end as failed. */
  clearUnLoaded(): void {
    downloads.cancel();
  }

  /** Makes a resource known under a further address. */
  cacheRes(url: string, resource: unknown): void {
    this.#cache.set(Address.format(url), resource);
  }

  priorityOf(fullUrl: string): number {
    return this.isAhead(fullUrl) ? last : (this.#requests.get(fullUrl)?.priority ?? first);
  }

  /** For what a kind loads with its file: it is no more urgent than the file itself. */
  isAhead(fullUrl: string): boolean {
    return this.#requests.get(fullUrl)?.ahead.every(holds) ?? false;
  }

  /**
   * How each kind is made of its bytes; the rooms of the engine register theirs.
   * Files are brought by `fetchBytes`, `fetchText` or `fetchJson`, which keep the parallel limit and try again.
   */
  static register(type: AssetKind, endings: readonly string[], load: LoadKind): void {
    kinds.set(type, load);
    for (const ending of endings) kindByEnding.set(ending.replace(/^\./, ""), type);
  }

  async #loadOne(record: LoadRecord, complete?: Callback | null, progress?: Callback | null): Promise<void> {
    const resource = await this.#get(record, Boolean(complete));
    progress?.runWith(1);
    // A resource may be a list; wrapped, it stays one argument.
    complete?.runWith([resource]);
  }

  async #loadAll(records: readonly LoadRecord[], complete?: Callback | null, progress?: Callback | null) {
    let done = 0;
    const resources = await Promise.all(
      records.map(async (record) => {
        const resource = await this.#get(record, Boolean(complete));
        progress?.runWith(++done / records.length);
        return resource;
      }),
    );
    complete?.runWith(!resources.includes(null));
  }

  async #get({ url, type, priority = first, ahead = false }: LoadRecord, awaited: boolean): Promise<unknown> {
    const fullUrl = Address.format(url);
    const cached = this.#cache.get(fullUrl) ?? null;
    if (cached !== null) return cached;
    const present = this.#requests.get(fullUrl);
    if (present) {
      present.priority = Math.max(present.priority, priority);
      present.awaited ||= awaited;
      present.ahead = [...present.ahead, ahead];
      return present.answer;
    }
    const request: Request = { answer: nothing, priority, awaited, ahead: [ahead] };
    this.#requests.set(fullUrl, request);
    request.answer = this.#make(url, fullUrl, type ?? kindOf(url));
    return request.answer;
  }

  async #make(url: string, fullUrl: string, type: AssetKind): Promise<unknown> {
    try {
      const load = kinds.get(type);
      if (!load) throw new Error(`nothing here loads a ${type}`);
      const resource = (await load(url, fullUrl)) ?? null;
      if (resource !== null) this.#cache.set(fullUrl, resource);
      return resource;
    } catch (error) {
      if (!(error instanceof Cancelled)) console.warn(`Not loaded: ${url} (${error})`);
      return null;
    } finally {
      this.#requests.delete(fullUrl);
    }
  }
}

/** A resource that wants to know when the cache drops it, to free what only unseen ones may lose. */
export interface Forgettable {
  forgotten(): void;
}

function isForgettable(resource: unknown): resource is Forgettable {
  return typeof (resource as Partial<Forgettable> | undefined)?.forgotten === "function";
}

export const loader = new Loader();

function kindOf(url: string): AssetKind {
  if (url.startsWith("data:image/")) return "texture";
  const parts = url
    .replace(/[?#].*/, "")
    .split("/")
    .pop()!
    .toLowerCase()
    .split(".");
  for (let i = 1; i < parts.length; i++) {
    const kind = kindByEnding.get(parts.slice(i).join("."));
    if (kind) return kind;
  }
  return "binary";
}

/** Brings a file's bytes, in its turn. */
export function fetchBytes(fullUrl: string): Promise<Uint8Array<ArrayBuffer>> {
  return downloads.add(fullUrl, () => loader.priorityOf(fullUrl));
}

export async function fetchText(fullUrl: string): Promise<string> {
  return new TextDecoder().decode(await fetchBytes(fullUrl));
}

export async function fetchJson<T = unknown>(fullUrl: string): Promise<T> {
  return JSON.parse(await fetchText(fullUrl)) as T;
}

Loader.register("json", ["json"], (_url, fullUrl) => fetchJson(fullUrl));
Loader.register("text", ["txt"], (_url, fullUrl) => fetchText(fullUrl));
Loader.register("binary", ["bin"], (_url, fullUrl) => fetchBytes(fullUrl));
Loader.register("font", ["ttf", "otf", "woff", "woff2"], async (url, fullUrl) => {
  // Without a page there is nothing to draw with; each character has one width there.
  return typeof FontFace === "undefined" ? url : installFont(url, (await fetchBytes(fullUrl)).buffer);
});
