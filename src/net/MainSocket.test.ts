/*
 * Drives the game connection with scripted sockets and a clock moved by hand, and fixes how it
 * reconnects, holds requests back and asks the player. Each connect adds a fake socket to a shared
 * list; a test plays the server by calling that socket's handlers and lets time pass through
 * FrameLoop. The device starts as a phone, while the browser tests switch it in loseLine. Each
 * test closes its client at the end, since the client's timers run on the clock that all tests
 * share.
 */
import { beforeEach, expect, it, vi } from "vitest";

// The phone's shell says so before anything loads.
vi.hoisted(() => Object.assign(globalThis, { DevType: 1 }));

import { AppInfo, type CheckBoxData, Device, EventSystem, GameEvent, ports, StateType } from "../base";
import { FrameLoop, page, UiPackage } from "../engine";
import { type SocketLike, setSocketFactory } from "../engine/io/socket";
import { MainSocket } from "./MainSocket";
import { ClientFrame } from "./schema/frame";
import { MsgId } from "./schema/ProtoDict";

/**
 * In the order of connecting: index 0 is the first line, the later ones are the reconnect
 * attempts.
 */
let sockets: SocketLike[];

// LineQuestion looks for both packages by name. With these empty ones present it opens the dialog
// through OpenWin, where the tests can catch it, instead of asking by the page.
for (const name of ["CheckBox", "Comm"])
  new UiPackage(name, { name, pages: [], images: {}, components: {} }, []);

beforeEach(() => {
  sockets = [];
  setSocketFactory(() => {
    const socket = { readyState: 1, send() {}, close() {} } as unknown as SocketLike;
    sockets.push(socket);
    return socket;
  });
  FrameLoop.step(0);
});

// StartHeartBeat beats at once and again after 3000 ms, which makes two frames out; the one answer
// makes one frame in. The larger count comes first.
it("counts frames by direction and id", () => {
  const client = new MainSocket();
  client.connectGateway("ws://host", 1, () => {});
  sockets[0].onopen!(null as never);
  client.$statProtos(true);
  client.StartHeartBeat();
  FrameLoop.step(3000);
  // Twelve zero bytes stand before the id, whose low byte comes first: 10, 0 reads as 10.
  sockets[0].onmessage!({ data: Uint8Array.of(...Array(12).fill(0), 10, 0).buffer });
  expect(client.$getStatResult()).toBe("c10: 2\ns10: 1\n");
  client.$statProtos(false);
  expect(client.$getStatResult()).toBe("");
  client.close();
});

// Both requests have the same id, and it is one that the timeout filter exempts, so only the
// opening of the second line can drop the first. The network report starts that line at once,
// before the error's timer of one second has run.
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
  // Counts by id, because sendOnce also sends a beat through sendMsg to learn when the server is
  // done.
  const count = () => sent.mock.calls.filter(([id]) => id === MsgId.heroStarUp).length;
  for (const hero of [1, 1, 2]) tap(hero);
  expect(count()).toBe(2);
  // One beat's answer settles the first request alone. Hero 1 may then go out again while hero 2
  // is still held, which brings the count from 2 to 3.
  sockets[0].onmessage!({ data: Uint8Array.of(...Array(12).fill(0), MsgId.actorBeatTime, 0).buffer });
  const signs: string[] = [];
  EventSystem.AddEvent(GameEvent.Event_ShowWaitView, signs, () => signs.push("shows"));
  EventSystem.AddEvent(GameEvent.Event_HideWaitView, signs, () => signs.push("goes"));
  for (const hero of [1, 2]) tap(hero);
  expect(count()).toBe(3);
  // Who has to wait for long is told, until all has been dealt with.
  FrameLoop.advance(1900, 100);
  expect(signs).toEqual([]);
  FrameLoop.advance(200, 100);
  client.close();
  expect(signs).toEqual(["shows", "shows", "goes"]);
  EventSystem.RemoveCallerEvent(signs);
});

// The name is asked for once while the line connects and once while it signs in, yet one rename
// goes out. It leaves before the beat, because StartHeartBeat sends what was held back first.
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

// The close starts attempt 0, then the check fires each second: at 1, 2 and 3 seconds it plans
// attempts 1 to 3, at 4 seconds the limit is passed and the dialog opens.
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
  client.close();
});

it("hears the answer that has come while the phone slept", () => {
  const client = new MainSocket();
  client.connectGateway("ws://host", 1, () => {});
  sockets[0].onopen!(null as never);
  client.StartHeartBeat();
  const answered = vi.fn();
  client.sendMsg(MsgId.heroStarDown, {}, answered);
  // A single frame of 60 seconds is longer than SleepTime, so the sweep leaves the waiting request
  // alone.
  FrameLoop.step(60_000);
  sockets[0].onmessage!({ data: Uint8Array.of(...Array(12).fill(0), MsgId.heroStarDown, 0).buffer });
  expect(answered).toHaveBeenCalledOnce();
  client.close();
});

/** A player in the game, in a browser, whose line has just gone. The dialogs come into the list. */
function loseLine() {
  vi.spyOn(AppInfo, "GetDevType").mockReturnValue(Device.WebAndMinGame);
  const states = { isInitState: true, GetCurState: () => StateType.Game };
  ports.states = { ...ports.states, ...states };
  const asked: CheckBoxData[] = [];
  ports.windows = { ...ports.windows, OpenWin: (_name, question) => asked.push(question as CheckBoxData) };
  let tellNetwork!: (status: object) => void;
  // Has to be set before the client is made, as the constructor hands its handler over just once.
  page.setGlobal("onNetworkStatusChange", (handler: typeof tellNetwork) => {
    tellNetwork = handler;
  });
  const client = new MainSocket();
  client.connectGateway("ws://host", 1, () => {});
  sockets[0].onopen!(null as never);
  client.StartHeartBeat();
  client.$disconnect();
  return { client, asked, tellNetwork };
}

it("gives an attempt in a browser ten seconds, then asks, and asks no more once the line is back", () => {
  const { client, asked, tellNetwork } = loseLine();
  const counts = [];
  // Each attempt comes a second later than the last one.
  for (const seconds of [9, 2, 12, 13, 9]) {
    // The counts are taken at 9, 11, 23, 36 and 45 seconds. Attempts start at 0, 11, 23 and 36,
    // each ten seconds plus its delay after the one before. The last one ends at 46, so the
    // question comes in the two seconds after the loop.
    FrameLoop.advance(seconds * 1000, 100);
    counts.push(sockets.length);
  }
  expect([counts, asked.length]).toEqual([[2, 3, 4, 5, 5], 0]);
  FrameLoop.advance(2000, 100);
  expect(asked.map((question) => question.isAsked())).toEqual([true]);
  // Another state has closed all windows.
  EventSystem.DispatchEvent(GameEvent.Event_Game_GameStateChange, ports.states);
  expect(asked[1]).toBe(asked[0]);
  // The report starts a new cycle, which withdraws the question and connects at once, before the
  // sixth socket has opened.
  tellNetwork({ isConnected: true });
  expect([sockets.length, asked[0]!.isAsked()]).toEqual([6, false]);
  client.close();
});

it("stays away once another device has the account, whatever the network does", () => {
  const { client, asked, tellNetwork } = loseLine();
  // Closing clears the gateway callback, without which network reports start nothing. The question
  // is asked after the close, which would otherwise withdraw it.
  client.doRobline();
  const { length } = sockets;
  for (const isConnected of [false, true]) tellNetwork({ isConnected });
  FrameLoop.advance(20_000, 100);
  expect([sockets.length, asked.length, asked[0]!.isAsked()]).toEqual([length, 1, true]);
  client.close();
});
