import { EventDispatcher } from "../core/events";

/** One WebSocket connection. Signals "open", "message" (a Uint8Array), "close", "error" between frames. */
export declare class Socket extends EventDispatcher {
  static readonly Open: "open";
  static readonly Message: "message";
  static readonly Close: "close";
  static readonly Error: "error";
  readonly connected: boolean;
  /** "ws://..." or "wss://..."; a connection still open is closed first, without a signal. */
  connectByUrl(url: string): void;
  send(data: Uint8Array): void;
  /** After `offAll()` nobody hears of it. */
  close(): void;
}
