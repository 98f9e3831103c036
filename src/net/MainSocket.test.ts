import { beforeEach, expect, it, vi } from "vitest";

// The phone's shell says so before anything loads.
vi.hoisted(() => Object.assign(globalThis, { DevType: 1 }));

import { EventSystem, GameEvent, ports, StateType } from "../base";
import { FrameLoop, page } from "../engine";
import { type SocketLike, setSocketFactory } from "../engine/io/socket";
import { MainSocket } from "./MainSocket";
import { ClientFrame } from "./schema/frame";
import { MsgId } from "./schema/ProtoDict";

let sockets: SocketLike[];

beforeEach(() => {
  vi.spyOn(console, "log").mockImplementation(() => {});
  vi.spyOn(console, "error").mockImplementation(() => {});
  sockets = [];
  setSocketFactory(() => {
    const socket = { readyState: 1, send() {}, close() {} } as unknown as SocketLike;
    sockets.push(socket);
    return socket;
  });
  FrameLoop.step(0);
});

it("counts frames by direction and id", () => {
  const client = new MainSocket();
  client.connectGateway("ws://host", 1, () => {});
  sockets[0].onopen!(null as never);
  client.$statProtos(true);
  client.StartHeartBeat();
  FrameLoop.step(3000);
  sockets[0].onmessage!({ data: Uint8Array.of(...Array(12).fill(0), 10, 0).buffer });
  expect(client.$getStatResult()).toBe("c10: 2\ns10: 1\n");
  client.$statProtos(false);
  expect(client.$getStatResult()).toBe("");
  client.close();
});

it("takes no answer of a new connection for one to the lost connection's request", () => {
  const inGame = { isInitState: true, GetCurState: () => StateType.Game };
  ports.states = { ...ports.states, ...inGame };
  const client = new MainSocket();
  client.connectGateway("ws://host", 1, () => {});
  sockets[0].onopen!(null as never);
  const [lost, answered] = [vi.fn(), vi.fn()];
  client.sendMsg(MsgId.fubenStep, {}, lost);
  sockets[0].onerror!(null as never);
  page.global<(status: object) => void>("onNetworkStatusChange")!({ isConnected: false });
  sockets[1].onopen!(null as never);
  client.sendMsg(MsgId.fubenStep, {}, answered);
  sockets[1].onmessage!({ data: Uint8Array.of(...Array(12).fill(0), MsgId.fubenStep, 0).buffer });
  expect([lost.mock.calls.length, answered.mock.calls.length]).toEqual([0, 1]);
  client.close();
});

it("sends what costs something once, until the server has dealt with it", () => {
  const client = new MainSocket();
  client.connectGateway("ws://host", 1, () => {});
  sockets[0].onopen!(null as never);
  const sent = vi.spyOn(client, "sendMsg");
  const tap = (id: number) => client.sendOnce(MsgId.heroStarUp, { id });
  const count = () => sent.mock.calls.filter(([id]) => id === MsgId.heroStarUp).length;
  for (const hero of [1, 1, 2]) tap(hero);
  expect(count()).toBe(2);
  sockets[0].onmessage!({ data: Uint8Array.of(...Array(12).fill(0), MsgId.actorBeatTime, 0).buffer });
  for (const hero of [1, 2]) tap(hero);
  expect(count()).toBe(3);
  client.close();
});

it("lets a request wait until the new line has signed in", () => {
  const client = new MainSocket();
  client.connectGateway("ws://host", 1, () => client.sendMsg(MsgId.loginCheckPwd));
  sockets[0].onopen!(null as never);
  client.StartHeartBeat();
  client.$disconnect();
  const sent: number[] = [];
  sockets[1].send = (data) => void sent.push(Buffer.from(data).readUInt16LE(ClientFrame.IdAt));
  const asks = () => client.sendMsg(MsgId.actorRename, { name: "late" });
  asks();
  sockets[1].onopen!(null as never);
  asks();
  expect(sent).toEqual([MsgId.loginCheckPwd]);
  client.StartHeartBeat();
  expect(sent).toEqual([MsgId.loginCheckPwd, MsgId.actorRename, MsgId.actorBeatTime]);
  client.close();
});

it("on a phone goes on by the clock when attempts neither open nor fail", async () => {
  const opened: string[] = [];
  ports.windows = { ...ports.windows, OpenWin: (name) => opened.push(name) };
  ports.RegisterNetwork = vi.fn();
  const reconnects: boolean[] = [];
  EventSystem.AddEvent(GameEvent.Socket_Reconnect, null, (isStarting) => reconnects.push(isStarting));

  const client = new MainSocket();
  expect(ports.RegisterNetwork).toHaveBeenCalledOnce();
  expect(page.global("onNetworkStatusChange")).toBeTypeOf("function");
  client.connectGateway("ws://host", 1, () => {});
  sockets[0].onopen!(null as never);
  sockets[0].onclose!(null as never);
  await vi.waitUntil(() => sockets.length === 2);
  FrameLoop.advance(3_900, 100);
  expect(opened).toEqual([]);
  FrameLoop.advance(200, 100);
  expect(opened).toEqual(["CheckBoxView"]);
  expect(reconnects).toEqual([false, true]);
});
