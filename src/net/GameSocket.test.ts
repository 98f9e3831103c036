import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { TimeMgr } from "../base";
import { FrameLoop, setTimeSource } from "../engine";
import { type SocketLike, setSocketFactory } from "../engine/io/socket";
import { GameSocket } from "./GameSocket";
import { MsgId, ProtoDict } from "./schema/ProtoDict";
import type { Fields } from "./schema/schema.js";

/** The other end of the line. */
const peer = {
  binaryType: "",
  readyState: 1,
  onopen: null,
  onmessage: null,
  onclose: null,
  onerror: null,
  sent: [] as Buffer[],
  send(data: Uint8Array) {
    this.sent.push(Buffer.from(data));
  },
  close() {},
} as SocketLike & { sent: Buffer[] };

function push(id: number, message: Fields<object> = {}): void {
  const body = ProtoDict.getProto(id)?.response?.encode(message).finish() ?? [];
  const frame = Uint8Array.from([...Array(12).fill(0), id & 255, id >> 8, ...body]);
  peer.onmessage!({ data: frame.buffer });
}

let socket: GameSocket;
let warnings: string[];
let lines: string[];

beforeEach(() => {
  warnings = [];
  lines = [];
  vi.spyOn(console, "warn").mockImplementation((...values) => warnings.push(values.join("")));
  setSocketFactory(() => peer);
  peer.sent = [];
  FrameLoop.step(0);
  socket = new GameSocket(ProtoDict.getProto);
  socket.setCallbacks(null, null, null, null, (line) => lines.push(line), null);
  socket.connect("ws://host", 1);
  peer.onopen!(null as never);
  lines = [];
});
afterEach(() => {
  TimeMgr.clearAll(socket);
  setTimeSource(null);
});

it("numbers its frames from 0 and writes them as the server reads them", () => {
  socket.sendMsg(MsgId.actorBeatTime);
  socket.sendMsg(MsgId.commSettingUpdate, { key: "a", val: "1" });
  expect(peer.sent.map((frame) => frame.toString("hex"))).toEqual([
    "090300000400000021002c00000000000a00",
    "090300000a00000021002c00010000007f000a01611201" + "31",
  ]);
});

it("hands a reply to the listener, else to the oldest request of its id", () => {
  const heard: unknown[] = [];
  const ask = (name: string) => {
    socket.sendMsg(MsgId.actorRename, { name }, (reply) => heard.push([reply.name, reply.$arg]), null, name);
  };
  ask("first");
  ask("second");
  push(MsgId.actorRename, { name: "a" });
  push(MsgId.actorRename, { name: "b" });
  push(MsgId.actorRename, { name: "c" });
  expect(heard.splice(0)).toEqual([
    ["a", "first"],
    ["b", "second"],
  ]);
  expect(lines).toEqual(["the response has not matched request, proto:150"]);

  ask("third");
  socket.listen(MsgId.actorRename, ({ name }) => heard.push(name), null);
  push(MsgId.actorRename, { name: "d" });
  socket.unlisten(MsgId.actorRename);
  push(MsgId.actorRename);
  expect(heard).toEqual(["d", ["", "third"]]);
});

it("drops what nobody can use and goes on", () => {
  push(999);
  push(MsgId.actorInit);
  peer.onmessage!({ data: new ArrayBuffer(13) });
  peer.onmessage!({ data: Uint8Array.of(...Array(12).fill(0), 126, 0, 10, 99).buffer });
  expect(warnings).toMatchObject([
    "未知协议：999",
    "未注册协议：7",
    expect.stringContaining("消息不完整"),
    expect.stringContaining("消息无法读取：126"),
  ]);

  const failures = vi.spyOn(console, "error").mockImplementation(() => {});
  const heard = vi.fn(() => {
    throw new Error("a fault in a listener");
  });
  socket.listen(MsgId.loginFinish, heard, null);
  push(MsgId.loginFinish);
  push(MsgId.loginFinish);
  expect([heard.mock.calls.length, failures.mock.calls.length]).toEqual([2, 2]);
});

it("forgets requests after ten seconds, from the oldest on", () => {
  const reply = vi.fn();
  socket.sendMsg(MsgId.actorRename, {}, reply);
  FrameLoop.step(1);
  socket.sendMsg(MsgId.actorAvatarUse, {}, reply);
  FrameLoop.step(9_999);
  socket.onRequestTimeOut(1);
  push(MsgId.actorRename);
  expect(reply).not.toHaveBeenCalled();
  push(MsgId.actorAvatarUse);
  expect(reply).toHaveBeenCalledOnce();
});

it("keeps chosen messages for the next frame while its queue is on", () => {
  class Queued extends GameSocket {
    protected override $msgQueueFilter = (id: number) => id === MsgId.actorBeatTime;
  }
  const queued = new Queued(ProtoDict.getProto);
  queued.connect("ws://host", 1);
  const heard: number[] = [];
  for (const id of [MsgId.actorBeatTime, MsgId.loginFinish] as const)
    queued.listen(id, () => heard.push(id), null);
  queued.msgQueueEnabled(true);
  push(MsgId.actorBeatTime);
  push(MsgId.loginFinish);
  expect(heard.splice(0)).toEqual([26]);
  FrameLoop.step(16);
  expect(heard.splice(0)).toEqual([10]);
  push(MsgId.actorBeatTime);
  queued.msgQueueEnabled(false);
  expect(heard).toEqual([10]);
});
