/*
 * Runs Socket against a real ws server on this machine that echoes whatever it gets. Handlers push
 * event names and received bytes into one signals array, so a test can check what arrived and in
 * which order. Connecting, echoing and closing finish later, so the tests wait with until for a
 * number of signals before they go on.
 */
import type { AddressInfo } from "node:net";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { WebSocket, WebSocketServer } from "ws";
import { Socket, type SocketLike, setSocketFactory } from "./socket";

let server: WebSocketServer;
let url: string;
let socket: Socket;
let signals: unknown[];

beforeEach(async () => {
  setSocketFactory((address) => new WebSocket(address) as unknown as SocketLike);
  server = new WebSocketServer({ port: 0, host: "127.0.0.1" });
  server.on("connection", (peer) => peer.on("message", (data) => peer.send(data)));
  // For port 0 the system picks a free port, which address() can tell only once the server
  // listens.
  await new Promise((resolve) => server.once("listening", resolve));
  url = `ws://127.0.0.1:${(server.address() as AddressInfo).port}`;
  socket = new Socket();
  signals = [];
  for (const type of [Socket.Open, Socket.Close, Socket.Error])
    socket.on(type, null, () => signals.push(type));
  socket.on(Socket.Message, null, (data) => signals.push(data));
});
afterEach(() => {
  // Listeners go first: the handlers read the current signals variable, so a late "close" would
  // land in the next test's array.
  socket.offAll();
  socket.close();
  for (const peer of server.clients) peer.terminate();
  server.close();
});

const until = (count: number) => vi.waitFor(() => expect(signals).toHaveLength(count));

it("opens, brings whole messages as bytes and closes", async () => {
  socket.connectByUrl(url);
  expect([signals, socket.connected]).toEqual([[], false]);
  await until(1);
  expect(socket.connected).toBe(true);
  socket.send(new Uint8Array([1, 2, 3]));
  await until(2);
  socket.close();
  await until(3);
  expect(signals).toEqual(["open", new Uint8Array([1, 2, 3]), "close"]);
  expect(socket.connected).toBe(false);
});

it("replaces a connection without a signal of the old one", async () => {
  socket.connectByUrl(url);
  await until(1);
  socket.connectByUrl(url);
  await until(2);
  expect(signals).toEqual(["open", "open"]);
  await vi.waitFor(() => expect(server.clients.size).toBe(1));
  expect(socket.connected).toBe(true);
});

it("tells later of an address that is refused at once or cannot be reached", async () => {
  socket.connectByUrl("ws://127.0.0.1:1");
  await until(2);
  socket.send(new Uint8Array(1));
  setSocketFactory(() => {
    throw new SyntaxError();
  });
  socket.connectByUrl("nonsense");
  // The factory has thrown by now, but its "error" still waits in a microtask.
  expect(signals).toHaveLength(2);
  await until(3);
  expect(signals).toEqual(["error", "close", "error"]);
});
