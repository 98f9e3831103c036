/** A listener or callback; what it is handed depends on who dispatches. */
// biome-ignore lint/suspicious/noExplicitAny: the dispatcher passes values of every kind on unread
export type Fn = (...args: any[]) => unknown;
export type Owner = object | null;

/** The listeners of one event type, in the order of registration. */
export declare class ListenerList {
  add(owner: Owner, fn: Fn, args: readonly unknown[] | null, once: boolean): void;
  /** Without a function: all of the owner. */
  remove(owner: Owner, fn?: Fn): void;
  clear(): void;
  readonly empty: boolean;
  /** Runs the listeners; ignored while this list already runs. */
  dispatch(values: readonly unknown[]): void;
  /** Writes all entries in order into an empty list. */
  Copy(target: ListenerList): void;
}

export declare class EventDispatcher {
  on(type: string, owner: Owner, fn: Fn, args?: readonly unknown[]): void;
  once(type: string, owner: Owner, fn: Fn, args?: readonly unknown[]): void;
  off(type: string, owner: Owner, fn?: Fn): void;
  /** All listeners of a type; without a type all listeners. */
  offAll(type?: string): void;
  /** All listeners of an owner, of every type. */
  offOwner(owner: Owner): void;
  hasListener(type: string): boolean;
  /** A list is spread into arguments; an absent value is one absent argument. */
  event(type: string, data?: unknown): void;
  GetDelegate(type: string): ListenerList | undefined;
  AddDelegate(type: string, list: ListenerList): void;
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
  Resize: "resize",
  /** Stage only, with true or false. */
  Focus: "focus",
  KeyDown: "keydown",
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
  /** Rich texts, with the link. */
  Link: "link",
} as const;
