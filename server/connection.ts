import type { Duplex } from "node:stream";
import type { WebSocket } from "ws";
import { MsgId, type Response } from "../src/net/schema/ProtoDict";
import type { Fields } from "../src/net/schema/schema.js";
import { drop } from "./features/battle/live";
import { type Request, readRequest, writeMessage } from "./frames";
import type { Game } from "./game";
import { login } from "./login";
import { type Player, refuse } from "./player";

/** Bytes that may wait for a client who does not read them. */
const MaxWaiting = 4 * 1024 * 1024;

/** Frames that may wait to be served before no more are read. */
const MaxFrames = 100;

/** A bad line garbles some frames. Whoever sends more of them is no client of ours. */
const MaxGarbled = 100;

let opened = 0;

/** One socket. An account signs in on it, then its actor enters. */
export class Connection {
  /** In the order in which they were opened. */
  readonly #number = ++opened;
  /** Empty until the password is accepted. */
  account = "";
  /** Null until the actor enters. */
  player: Player | null = null;
  #frames: Buffer[] = [];
  #garbled = 0;

  constructor(
    readonly game: Game,
    readonly socket: WebSocket,
    /** What the socket writes to. */
    private readonly line?: Pick<Duplex, "cork" | "uncork">,
  ) {
    socket.on("message", (data) => this.#receive(data as Buffer));
    socket.on("close", () => this.#leave());
    // A close event follows.
    socket.on("error", (error) => console.warn("socket:", error.message));
    game.guests.add(this);
  }

  /** What is sent at once travels together: a login has some seventy frames. */
  send(...frames: readonly Uint8Array[]): void {
    if (this.socket.bufferedAmount > MaxWaiting) {
      this.socket.terminate();
      return;
    }
    this.line?.cork();
    for (const frame of frames) this.socket.send(frame);
    this.line?.uncork();
  }

  reply<Id extends MsgId>(id: Id, message: Fields<Response<Id>>): void {
    this.send(writeMessage(id, message));
  }

  /** The account signed in on this socket; an older one may still look open, be it only a lost line. */
  signIn(account: string): boolean {
    const other = this.game.connections.get(account);
    // A dying line can hold a login back until its client has long come by a newer socket.
    const isLate = other !== undefined && other.#number > this.#number;
    (isLate ? this : other)?.dismiss();
    if (isLate) return false;
    this.game.connections.set(account, this);
    this.account = account;
    return true;
  }

  enter(player: Player): void {
    this.player = player;
    this.game.guests.delete(this);
  }

  /** Another socket has taken over. */
  dismiss(): void {
    this.reply(MsgId.loginOther, {});
    // Frames that have arrived already are not read any more.
    this.socket.removeAllListeners("message");
    this.#frames = [];
    this.socket.close();
  }

  #leave(): void {
    const { connections, guests } = this.game;
    // What still waits would sign in nobody.
    this.#frames = [];
    guests.delete(this);
    // The client sends again what was not kept.
    if (this.player && connections.get(this.account) === this) drop(this.player);
    if (connections.get(this.account) === this) connections.delete(this.account);
  }

  #receive(frame: Buffer): void {
    this.#frames.push(frame);
    this.game.turns.take(this);
    if (this.#frames.length >= MaxFrames) this.socket.pause();
  }

  /** The next request that has come; whether another one waits. */
  serve(): boolean {
    const frame = this.#frames.shift();
    if (frame) this.#serve(frame);
    if (this.#frames.length === 0 && this.socket.isPaused) this.socket.resume();
    return this.#frames.length > 0;
  }

  #serve(frame: Buffer): void {
    try {
      const request = readRequest(frame);
      if (this.player) serve(this.player, request);
      else login(this, request);
    } catch (error) {
      console.warn("frame dropped:", error instanceof Error ? error.message : error);
      if (++this.#garbled > MaxGarbled) this.socket.terminate();
    }
  }
}

function serve(player: Player, { id, message }: Request): void {
  if (id === MsgId.actorBeatTime) {
    player.answer(MsgId.actorBeatTime, {});
    return;
  }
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
