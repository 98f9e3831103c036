import { logFailure } from "./guard";
import { type Walked, WalkList } from "./walk";

/** A listener or callback; what it is handed depends on who dispatches. */
// biome-ignore lint/suspicious/noExplicitAny: the dispatcher passes values of every kind on unread
export type Fn = (...args: any[]) => unknown;
export type Owner = object | null;

interface Listener extends Walked {
  owner: Owner;
  fn: Fn;
  args: readonly unknown[] | null;
  once: boolean;
}

/** The listeners of one event type, in the order of registration. */
export class ListenerList {
  readonly #listeners = new WalkList<Listener>();

  get empty(): boolean {
    return this.#listeners.items.every((listener) => listener.gone);
  }

  /** For leak checks. */
  get count(): number {
    return this.#listeners.items.filter((listener) => !listener.gone).length;
  }

  /** The same owner and function again: only the newer registration counts, in last place. */
  add(owner: Owner, fn: Fn, args: readonly unknown[] | null, once: boolean): void {
    this.remove(owner, fn);
    this.#listeners.add({ owner, fn, args, once, gone: false });
  }

  /** Without a function: all of the owner. */
  remove(owner: Owner, fn?: Fn): void {
    const { items } = this.#listeners;
    for (let i = items.length - 1; i >= 0; i--) {
      if (items[i].owner === owner && (!fn || items[i].fn === fn)) this.#listeners.removeAt(i);
    }
  }

  clear(): void {
    this.#listeners.clear();
  }

  /** Runs the listeners; ignored while this list already runs. A failing listener ends the dispatch. */
  dispatch(values: readonly unknown[]): void {
    if (this.#listeners.walking) return;
    try {
      this.#listeners.walk(this.#call, values);
    } catch (error) {
      logFailure(error);
    }
  }

  readonly #call = (listener: Listener, values: readonly unknown[]): void => {
    const { owner, fn, args, once } = listener;
    fn.apply(owner, (args ? [...args, ...values] : values) as unknown[]);
    if (once) this.#listeners.remove(listener);
  };

  /** Writes all entries in order into an empty list. */
  Copy(target: ListenerList): void {
    for (const { owner, fn, args, once, gone } of this.#listeners.items) {
      if (!gone) target.#listeners.add({ owner, fn, args, once, gone });
    }
  }
}

export class EventDispatcher {
  #lists: Map<string, ListenerList> | null = null;

  on(type: string, owner: Owner, fn: Fn, args?: readonly unknown[]): void {
    this.#list(type).add(owner, fn, args ?? null, false);
  }

  once(type: string, owner: Owner, fn: Fn, args?: readonly unknown[]): void {
    this.#list(type).add(owner, fn, args ?? null, true);
  }

  off(type: string, owner: Owner, fn?: Fn): void {
    this.#lists?.get(type)?.remove(owner, fn);
  }

  /** All listeners of a type; without a type all listeners. */
  offAll(type?: string): void {
    if (type !== undefined) this.#lists?.get(type)?.clear();
    else this.#lists?.forEach((list) => void list.clear());
  }

  /** All listeners of an owner, of every type. */
  offOwner(owner: Owner): void {
    this.#lists?.forEach((list) => void list.remove(owner));
  }

  hasListener(type: string): boolean {
    const list = this.#lists?.get(type);
    return list !== undefined && !list.empty;
  }

  /** A list is spread into arguments; an absent value is one absent argument. */
  event(type: string, data?: unknown): void {
    const list = this.#lists?.get(type);
    if (list) list.dispatch(Array.isArray(data) ? data : [data]);
  }

  /** Of all types together, for leak checks. */
  get listenerCount(): number {
    let count = 0;
    this.#lists?.forEach((list) => {
      count += list.count;
    });
    return count;
  }

  GetDelegate(type: string): ListenerList | undefined {
    return this.#lists?.get(type);
  }

  /** Does nothing on a dispatcher that never had a listener. */
  AddDelegate(type: string, list: ListenerList): void {
    if (this.#lists?.size) this.#lists.set(type, list);
  }

  /** From now on both have the same listeners: those of the other. */
  shareListeners(other: EventDispatcher): void {
    other.#lists ??= new Map();
    this.#lists = other.#lists;
  }

  #list(type: string): ListenerList {
    this.#lists ??= new Map();
    let list = this.#lists.get(type);
    if (!list) {
      list = new ListenerList();
      this.#lists.set(type, list);
    }
    return list;
  }
}

/** Names of the engine's own events, on nodes, UI objects and the stage. */
export const Events = {
  Down: "down",
  Move: "move",
  Up: "up",
  Click: "click",
  RollOver: "rollover",
  RollOut: "rollout",
  /** The pointer left the screen (stage only). */
  Leave: "leave",
  /** A mouse's wheel turned: by so much to the right and down, in stage units (stage only). */
  Wheel: "wheel",
  Resize: "resize",
  /** Stage only, with true or false. */
  Focus: "focus",
  KeyDown: "keydown",
  /** The browser takes the graphics memory away: until it is restored nobody sees anything (stage only). */
  Dark: "dark",
  /** The browser had taken the graphics memory away: drawn textures are empty (stage only). */
  Restored: "restored",
  /** The graphics context went and does not come back: nothing can be drawn any more. */
  Lost: "lost",
  /** The line is back: whoever misses a file asks for it again (stage only). */
  Online: "online",
  Added: "added",
  Removed: "removed",
  /** Now on the stage, or no longer. */
  Displayed: "displayed",
  Undisplayed: "undisplayed",
  Ready: "ready",
  Loaded: "loaded",
  Stopped: "stopped",
  Complete: "complete",
  Paused: "paused",
  End: "end",
  /** Lists: a row was tapped, the content moved, a scroll came to rest. */
  ClickItem: "clickItem",
  Scroll: "scroll",
  ScrollEnd: "scrollEnd",
  /** Buttons that keep a state, inputs. */
  Changed: "changed",
  /** Enter was pressed in a field. */
  Submit: "submit",
} as const;
