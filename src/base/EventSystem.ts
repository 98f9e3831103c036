import { EventDispatcher, type Owner } from "../engine";
import type { GameEvent } from "./GameEvent";
import type { RedDotEvent } from "./RedDotEvent";

/**
 * What the listeners of an event receive, by event name. Whoever dispatches an event states it:
 * `declare module "../../base/EventSystem" { interface EventArgs { Event_PlayerPower: [old: number, now: number] } }`
 * Events that are not listed carry nothing.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface EventArgs {}

export type ArgsOf<Name extends string> = Name extends keyof EventArgs ? EventArgs[Name] : [];

/** One value, or a list that becomes several arguments. A single list is wrapped in a list. */
export type DataOf<Name extends string> = Name extends keyof EventArgs
  ? EventArgs[Name] extends [infer One]
    ? One extends readonly unknown[]
      ? [One]
      : One
    : EventArgs[Name]
  : undefined;

/** What a dispatch takes behind the name: events that carry something are never sent without it. */
export type Sent<Name extends string> =
  undefined extends DataOf<Name>
    ? [data?: DataOf<Name>]
    : [] extends DataOf<Name>
      ? [data?: DataOf<Name>]
      : [data: DataOf<Name>];

type ValuesOf<Table> = Table[keyof Table];
export type EventName = ValuesOf<typeof GameEvent> | ValuesOf<typeof RedDotEvent> | keyof EventArgs;

/** Fixed arguments come before the dispatched ones. */
export type Listening<Name extends EventName> = [
  name: Name,
  owner: Owner,
  listener: (...args: ArgsOf<Name>) => unknown,
  args?: readonly unknown[],
];

const dispatcher = new EventDispatcher();

/** The event bus of the game. Names stand in `GameEvent` and `RedDotEvent`. */
export class EventSystem {
  static AddEvent<Name extends EventName>(...listening: Listening<Name>): void {
    dispatcher.on(...listening);
  }

  static AddOnceEvent<Name extends EventName>(...listening: Listening<Name>): void {
    dispatcher.once(...listening);
  }

  static DispatchEvent<Name extends EventName>(name: Name, ...[data]: Sent<Name>): void {
    dispatcher.event(name, data);
  }

  /** Without a listener: all of the owner's listeners of that name. */
  static RemoveEvent<Name extends EventName>(
    name: Name,
    owner: Owner,
    listener?: (...args: ArgsOf<Name>) => unknown,
  ): void {
    dispatcher.off(name, owner, listener);
  }

  /** Without a name: every listener there is. */
  static RemoveAllEvent(name?: EventName): void {
    dispatcher.offAll(name);
  }

  static RemoveCallerEvent(owner: Owner): void {
    dispatcher.offOwner(owner);
  }

  /** For leak checks. */
  static get Count(): number {
    return dispatcher.listenerCount;
  }

  static HasListener(name: EventName): boolean {
    return dispatcher.hasListener(name);
  }
}
