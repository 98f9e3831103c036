import { WebSocket } from "ws";
import "../../src/net/schema/codecs";
import { ClientFrame, LengthExtra, ServerFrame } from "../../src/net/schema/frame";
import {
  type MsgId as Id,
  MsgId,
  ProtoDict,
  type Request,
  type Response,
} from "../../src/net/schema/ProtoDict";
import type { Fields } from "../../src/net/schema/schema.js";

export interface Received {
  id: number;
  message: object;
}

/** A client without a game: tests speak to the server through it. */
export class Bot {
  /** Everything that has arrived, in order. */
  readonly received: Received[] = [];
  readonly closed: Promise<void>;
  #waiting: (() => void)[] = [];
  #sequence = 0;

  private constructor(readonly socket: WebSocket) {
    socket.on("message", (data) => {
      this.received.push(readFrame(data as Buffer));
      for (const wake of this.#waiting.splice(0)) wake();
    });
    this.closed = new Promise((resolve) => socket.once("close", () => resolve()));
  }

  static async connect(port: number, origin = `http://127.0.0.1:${port}`): Promise<Bot> {
    const socket = new WebSocket(`ws://127.0.0.1:${port}`, { origin });
    await new Promise((resolve, reject) => socket.once("open", resolve).once("error", reject));
    return new Bot(socket);
  }

  /** The whole road of a player from the password to the home screen. */
  static async login(port: number, account: string, password: string): Promise<Bot> {
    const bot = await Bot.connect(port);
    await bot.ask(MsgId.loginCheckPwd, { srvId: 1, account, pwd: password });
    const { list } = await bot.ask(MsgId.loginActorList, { bornSrvId: 1 });
    const { actorId } = list[0] ?? (await bot.ask(MsgId.loginCreateActor, { srvId: 1 }));
    await bot.ask(MsgId.loginEnterGame, { actorId });
    await bot.next(MsgId.loginFinish);
    // Behind the last of the state that comes with the login.
    await bot.ask(MsgId.actorBeatTime);
    return bot;
  }

  send<I extends Id>(id: I, message: Fields<Request<I>> = {}): void {
    this.sendFrame(id, ProtoDict.getProto(id)!.request!.encode(message).finish());
  }

  sendFrame(id: number, body: Uint8Array): void {
    const frame = Buffer.alloc(ClientFrame.BodyAt + body.length);
    frame.writeUInt32LE(ClientFrame.Mark, 0);
    frame.writeUInt32LE(body.length + LengthExtra, ClientFrame.LengthAt);
    frame.writeUInt32LE(this.#sequence++, 12);
    frame.writeUInt16LE(id, ClientFrame.IdAt);
    frame.set(body, ClientFrame.BodyAt);
    this.socket.send(frame);
  }

  /** The next message of an id after those that this has handed out. */
  async next<I extends Id>(id: I): Promise<Response<I>> {
    for (;;) {
      const index = this.received.findIndex((entry) => entry.id === id);
      if (index >= 0) return this.received.splice(index, 1)[0].message as Response<I>;
      await new Promise<void>((resolve) => this.#waiting.push(resolve));
    }
  }

  ask<I extends Id>(id: I, message: Fields<Request<I>> = {}): Promise<Response<I>> {
    this.send(id, message);
    return this.next(id);
  }
}

function readFrame(frame: Buffer): Received {
  const id = frame.readUInt16LE(ServerFrame.IdAt);
  const message = ProtoDict.getProto(id)!.response!.decode(frame.subarray(ServerFrame.BodyAt));
  return { id, message };
}
