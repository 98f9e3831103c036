import { EventDispatcher } from "../core/events";

/** What both a browser's WebSocket and its stand-ins offer. */
export interface SocketLike {
  binaryType: string;
  readonly readyState: number;
  onopen: ((event: never) => void) | null;
  onmessage: ((event: { data: unknown }) => void) | null;
  onclose: ((event: never) => void) | null;
  onerror: ((event: never) => void) | null;
  send(data: Uint8Array<ArrayBuffer>): void;
  close(): void;
}

const open = 1;

let connect = (url: string): SocketLike => new WebSocket(url) as SocketLike;

/** Where there is no WebSocket (older Node.js), tests hand in another. */
export function setSocketFactory(factory: (url: string) => SocketLike): void {
  connect = factory;
}

/** One WebSocket connection. Signals "open", "message" (a Uint8Array), "close", "error" between frames. */
export class Socket extends EventDispatcher {
  static readonly Open = "open";
  static readonly Message = "message";
  static readonly Close = "close";
  static readonly Error = "error";

  #socket: SocketLike | null = null;

  get connected(): boolean {
    return this.#socket?.readyState === open;
  }

  /** "ws://..." or "wss://..."; a connection still open is closed first, without a signal. */
  connectByUrl(url: string): void {
    if (this.#socket) {
      detach(this.#socket);
      this.#socket.close();
      this.#socket = null;
    }
    try {
      this.#socket = this.#listen(connect(url));
    } catch (error) {
      // An address that no browser takes fails like any other: later.
      queueMicrotask(() => this.event(Socket.Error, error));
    }
  }

  /** Only an open connection sends. */
  send(data: Uint8Array): void {
    if (this.connected) this.#socket?.send(data as Uint8Array<ArrayBuffer>);
    else console.warn("Not sent: the connection is not open");
  }

  /** After `offAll()` nobody hears of it. */
  close(): void {
    this.#socket?.close();
  }

  #listen(socket: SocketLike): SocketLike {
    socket.binaryType = "arraybuffer";
    socket.onopen = () => this.event(Socket.Open);
    socket.onmessage = ({ data }) => {
      if (data instanceof ArrayBuffer) this.event(Socket.Message, new Uint8Array(data));
    };
    socket.onerror = (event) => this.event(Socket.Error, event);
    socket.onclose = (event) => {
      if (this.#socket === socket) this.#socket = null;
      this.event(Socket.Close, event);
    };
    return socket;
  }
}

function detach(socket: SocketLike): void {
  socket.onopen = socket.onmessage = socket.onclose = socket.onerror = null;
}
