import { glog, TimeMgr } from "../base";
import { ByteBuffer, guard, now } from "../engine";
import { Socket } from "./Socket";
import { ClientFrame, LengthExtra, ServerFrame } from "./schema/frame";
import {
  MsgId,
  type Proto,
  type Request,
  type RequestId,
  type Response,
  type ResponseId,
} from "./schema/ProtoDict";
import type { Fields } from "./schema/schema.js";

/** The argument given with a request comes back as `$arg`; the error code is always 0. */
export type ReplyHandler<Message> = (reply: Message & { $arg?: unknown }, errorCode: number) => void;

interface Listener {
  handler: (message: object) => void;
  owner: unknown;
}

/** A request that waits for its reply. */
interface Pending {
  id: number;
  onReply: ReplyHandler<object>;
  owner: unknown;
  argument: unknown;
  time: number;
}

/** Directions of a frame, as bits. */
export enum Trace {
  In = 1,
  Out = 2,
}
/** Answers false for frames that shall not stand in the log. */
export type TraceSelector = (direction: Trace, id: number, length: number) => boolean;

/** Milliseconds after which a request counts as unanswered. */
const ReplyTime = 10_000;
/** Milliseconds that the queue may take of one engine frame. */
const QueueTime = 10;

/** Messages over the line: who listens to which, and which requests wait for a reply. */
export class GameSocket extends Socket {
  private readonly listeners = new Map<number, Listener>();
  /** In the order sent. */
  protected unresponsiveMsgs: Pending[] = [];
  /** Counts every frame of the run. */
  private seqIndex = 0;
  private receivedMsgs: ByteBuffer[] = [];
  private readonly selectors = new Map<Trace, TraceSelector | undefined>();

  constructor(
    private readonly getProto: (id: number) => Proto | undefined,
    /** Every frame is written into it before it goes out. */
    private readonly clientPacket = new ByteBuffer(),
  ) {
    super();
  }

  /** Whether an unanswered request of this id is forgotten in time. */
  protected timeoutMsgFilter(_id: number): boolean {
    return true;
  }

  /** Whether messages of this id wait for the next frame while the queue is on. */
  protected $msgQueueFilter(id: number): boolean {
    return id === 0;
  }

  /** The one listener of an id. It also takes the replies. */
  listen<Id extends ResponseId>(id: Id, handler: (message: Response<Id>) => void, owner: unknown): void {
    const other = this.listeners.get(id);
    if (other && other.owner !== owner) throw new Error(`Two owners listen to message ${id}.`);
    this.listeners.set(id, { handler: handler as Listener["handler"], owner });
  }

  /** Without an id: all listeners. */
  unlisten(id?: ResponseId): void {
    if (id === undefined) this.listeners.clear();
    else this.listeners.delete(id);
  }

  /** Without a connection nothing is sent, and no reply comes. */
  sendMsg<Id extends RequestId>(
    id: Id,
    message?: Fields<Request<Id>> | null,
    onReply?: ReplyHandler<Response<Id>> | null,
    owner?: unknown,
    argument?: unknown,
  ): void {
    if (!this.isConnected) return;
    if (onReply && this.getProto(id)?.response) {
      this.unresponsiveMsgs.push({ id, onReply: onReply as never, owner, argument, time: now() });
    }
    this.$encodeMsg(id, message ?? null);
    this.trace(Trace.Out, id, this.clientPacket.pos);
    this.send(this.clientPacket);
  }

  /** Takes the oldest request of an id off the list. */
  respondMsg(id: number): Pending | undefined {
    const index = this.unresponsiveMsgs.findIndex((pending) => pending.id === id);
    return index < 0 ? undefined : this.unresponsiveMsgs.splice(index, 1)[0];
  }

  /** Forgets the requests that wait too long; their senders hear nothing. */
  onRequestTimeOut(_errorCode: number): void {
    const time = now();
    const late = this.unresponsiveMsgs.filter(
      (pending) => time - pending.time >= ReplyTime && this.timeoutMsgFilter(pending.id),
    );
    if (late.length === 0) return;
    this.unresponsiveMsgs = this.unresponsiveMsgs.filter((pending) => !late.includes(pending));
    for (const { id } of late) this.requestDropped(id);
  }

  protected requestDropped(_id: number): void {}

  msgQueueEnabled(on: boolean): void {
    if (on === !!this.onPacket) return;
    if (on) {
      this.onPacket = this.onMsgQueue;
      TimeMgr.frameLoop(1, this, this.doNextMsgs);
      return;
    }
    this.onPacket = undefined;
    TimeMgr.clear(this, this.doNextMsgs);
    for (const packet of this.receivedMsgs.splice(0)) this.handlePacket(packet);
  }

  /** Writes a line for each frame of the directions in `type`; 0 ends it. */
  traceProtos(type: number, selector?: TraceSelector): void {
    this.selectors.clear();
    for (const direction of [Trace.In, Trace.Out]) {
      if (type & direction) this.selectors.set(direction, selector);
    }
  }

  protected override receive(packet: ByteBuffer): void {
    if (packet.length < ServerFrame.BodyAt) {
      glog.Warn("消息不完整：", packet.length);
      this.putPacket(packet);
      return;
    }
    this.trace(Trace.In, idOf(packet), packet.length);
    super.receive(packet);
  }

  protected override handlePacket(packet: ByteBuffer): void {
    guard(this, this.$doMsg, [packet]);
    super.handlePacket(packet);
  }

  private onMsgQueue(packet: ByteBuffer): void {
    if (this.$msgQueueFilter(idOf(packet))) this.receivedMsgs.push(packet);
    else this.handlePacket(packet);
  }

  private doNextMsgs(): void {
    const end = now() + QueueTime;
    while (this.receivedMsgs.length > 0 && now() < end) this.handlePacket(this.receivedMsgs.shift()!);
  }

  /** To the listener of its id, else to the request that waits for it. */
  private $doMsg(packet: ByteBuffer): void {
    const id = packet.getUint16();
    const proto = this.getProto(id);
    if (!proto) {
      glog.Warn(`未知协议：${id}`);
      return;
    }
    const message = this.$decodeMsg(id, proto, packet);
    if (!message) return;
    if (id !== MsgId.actorBeatTime) glog.Log("消息返回", id, message);

    const listener = this.listeners.get(id);
    if (listener) {
      listener.handler.call(listener.owner, message);
      return;
    }
    if (!proto.request) {
      glog.Warn(`未注册协议：${id}`);
      return;
    }
    const pending = this.respondMsg(id);
    if (!pending) {
      this.log(`the response has not matched request, proto:${id}`);
      return;
    }
    if (pending.argument !== undefined) Object.assign(message, { $arg: pending.argument });
    pending.onReply.call(pending.owner, message, 0);
  }

  /** Null for what cannot be read. Without a body every field has its default. */
  private $decodeMsg(id: number, { response }: Proto, packet: ByteBuffer): object | null {
    const body = packet.toBytes().subarray(packet.pos);
    try {
      return response?.decode(body) ?? {};
    } catch (error) {
      glog.Warn(`消息无法读取：${id}`, error);
      return null;
    }
  }

  private $encodeMsg(id: RequestId, message: object | null): void {
    const body = message ? this.getProto(id)!.request!.encode(message).finish() : nothing;
    const packet = this.clientPacket;
    packet.clear();
    packet.writeUint32(ClientFrame.Mark);
    packet.writeUint32(body.length + LengthExtra);
    packet.writeUint16(ClientFrame.Mark1);
    packet.writeUint16(ClientFrame.Mark2);
    packet.writeUint32(this.seqIndex);
    packet.writeUint16(id);
    packet.writeBytes(body);
    this.seqIndex = (this.seqIndex + 1) >>> 0;
  }

  private trace(direction: Trace, id: number, length: number): void {
    if (!this.selectors.has(direction) || this.selectors.get(direction)?.(direction, id, length) === false)
      return;
    this.log(`[${direction === Trace.In ? "接收" : "发送"}]: ${id}, length: ${length}`);
  }
}

const nothing = new Uint8Array();

/** The id of a frame that stands at its start. */
function idOf(packet: ByteBuffer): number {
  const id = packet.getUint16();
  packet.pos = ServerFrame.IdAt;
  return id;
}
