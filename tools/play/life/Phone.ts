import { EventEmitter } from "node:events";
import type { WebSocket } from "ws";
import { Connection } from "../../../server/connection";
import type { Game } from "../../../server/game";
import type { Player } from "../../../server/player";
import { ClientFrame, LengthExtra } from "../../../src/net/schema/frame";
import {
  MsgId,
  ProtoDict,
  type Request,
  type RequestId,
  type Response,
} from "../../../src/net/schema/ProtoDict";
import type { Fields } from "../../../src/net/schema/schema.js";

/** Kind of the tip that tells of a fault of the server. */
const Fault = 8;

/** A player's line to the game server of this process. Requests go through all of it, and are answered at once. */
export class Phone {
  readonly player: Player;
  readonly #socket = Object.assign(new EventEmitter(), {
    bufferedAmount: 0,
    send() {},
    close() {},
    pause() {},
    resume() {},
    terminate: () => void this.#socket.emit("close"),
  });
  /** What the server has told since the last request. */
  #told = new Map<MsgId, object>();
  /** Hears of every message. */
  heard: (id: MsgId, message: object) => void = () => {};

  constructor(
    readonly game: Game,
    account: string,
  ) {
    game.turns.length = Number.POSITIVE_INFINITY;
    new Connection(game, this.#socket as unknown as WebSocket);
    this.#send(MsgId.loginCheckPwd, { srvId: 1, account, pwd: game.settings.password });
    if (!game.playerOf(account)) this.#send(MsgId.loginCreateActor, { srvId: 1 });
    this.player = game.playerOf(account)!;
    const send = this.player.send.bind(this.player);
    this.player.send = (id, message) => {
      this.#told.set(id, message);
      this.heard(id, message);
      send(id, message);
    };
    this.#send(MsgId.loginEnterGame, { actorId: this.player.state.actorId });
  }

  #send<Id extends RequestId>(id: Id, message: Fields<Request<Id>>): void {
    const body = ProtoDict.getProto(id)!.request!.encode(message).finish();
    const frame = Buffer.alloc(ClientFrame.BodyAt + body.length);
    frame.writeUInt32LE(ClientFrame.Mark, 0);
    frame.writeUInt32LE(body.length + LengthExtra, ClientFrame.LengthAt);
    frame.writeUInt16LE(id, ClientFrame.IdAt);
    frame.set(body, ClientFrame.BodyAt);
    this.#socket.emit("message", frame);
  }

  /** False: the server has refused, and `refusal` tells why. */
  ask<Id extends RequestId>(id: Id, message: Fields<Request<Id>> = {}): boolean {
    this.#told.clear();
    this.#send(id, message);
    if (this.told(MsgId.commTipmsg)?.type === Fault) throw new Error(`Fault after message ${id}`);
    return this.refusal === undefined;
  }

  get refusal(): string | undefined {
    return this.told(MsgId.commTipmsg)?.msg;
  }

  /** What came after the last request under an id. */
  told<Id extends MsgId>(id: Id): Partial<Response<Id>> | undefined {
    return this.#told.get(id) as Partial<Response<Id>> | undefined;
  }

  /** An ad has been watched. */
  watch(ad: number): boolean {
    return this.ask(MsgId.commGM, { msg: `@award 10 ${ad} 1` });
  }

  close(): void {
    this.#socket.emit("close");
  }
}
