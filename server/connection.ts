import type { WebSocket } from "ws";
import { MsgId, type Response } from "../src/net/schema/ProtoDict";
import type { Fields } from "../src/net/schema/schema.js";
import { type Request, readRequest, writeMessage } from "./frames";
import type { Game } from "./game";
import { login } from "./login";
import { type Player, refuse } from "./player";

/** No player sends more frames than this in one second. */
const MaxFramesPerSecond = 300;

/** Bytes that may wait for a client who does not read them. */
const MaxWaiting = 4 * 1024 * 1024;

/** One socket. An account signs in on it, then its actor enters. */
export class Connection {
  /** Empty until the password is accepted. */
  account = "";
  /** Null until the actor enters. */
  player: Player | null = null;
  #second = 0;
  #frames = 0;

  constructor(
    readonly game: Game,
    readonly socket: WebSocket,
  ) {
    socket.on("message", (data) => this.#receive(data as Buffer));
    socket.on("close", () => this.#leave());
    // A close event follows.
    socket.on("error", (error) => console.warn("socket:", error.message));
  }

  send(frame: Uint8Array): void {
    if (this.socket.bufferedAmount > MaxWaiting) this.socket.terminate();
    else this.socket.send(frame);
  }

  reply<Id extends MsgId>(id: Id, message: Fields<Response<Id>>): void {
    this.send(writeMessage(id, message));
  }

  /** The account signed in on this socket; an older one may still look open, be it only a lost line. */
  signIn(account: string): void {
    this.game.connections.get(account)?.dismiss();
    this.game.connections.set(account, this);
    this.account = account;
  }

  /** Another socket has taken over. */
  dismiss(): void {
    this.reply(MsgId.loginOther, {});
    // Frames that have arrived already are not read any more.
    this.socket.removeAllListeners("message");
    this.socket.close();
  }

  #leave(): void {
    const { connections } = this.game;
    if (connections.get(this.account) === this) connections.delete(this.account);
  }

  #receive(frame: Buffer): void {
    if (this.#isFlooded()) {
      console.warn("socket closed: too many frames");
      this.socket.removeAllListeners("message");
      this.socket.terminate();
      return;
    }
    try {
      const request = readRequest(frame);
      if (this.player) serve(this.player, request);
      else login(this, request);
    } catch (error) {
      console.warn("frame dropped:", error instanceof Error ? error.message : error);
    }
  }

  #isFlooded(): boolean {
    const second = Math.floor(Date.now() / 1000);
    if (second !== this.#second) this.#frames = 0;
    this.#second = second;
    return ++this.#frames > MaxFramesPerSecond;
  }
}

function serve(player: Player, { id, message }: Request): void {
  const stream = player.game.streams.get(id);
  if (stream) {
    stream(player, message);
    return;
  }
  player.run(() => {
    const handler = player.game.requests.get(id) ?? refuse("该功能尚未开放");
    const reply = handler(player, message);
    if (reply) player.send(id as MsgId, reply as never);
  });
}
