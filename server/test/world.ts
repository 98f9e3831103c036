import { mkdirSync, rmSync, writeFileSync } from "node:fs";
import { createServer } from "node:http";
import type { AddressInfo, Socket } from "node:net";
import { join } from "node:path";
import { afterAll, beforeAll, vi } from "vitest";
import { attachGame } from "..";
import { readTimeFrom } from "../clock";
import { content } from "./content";
import { makeFolder } from "./folder";

/** The game's own tables, but for a few that the tests count with. */
const tables = {
  ...content.tables,
  levelConfig: { 1: { exp: 10 }, 2: { exp: 20 }, 3: { exp: 30 } },
  hpReturnConfig: { hpMaxNum: 60 },
  hpGetConfig: {
    1: { consume: [{ type: 3, id: 0, count: 50 }], goods: [{ type: 4, id: 0, count: 30 }] },
    2: { consume: [{ type: 10, id: 1, count: 1 }], goods: [{ type: 4, id: 0, count: 20 }] },
  },
  nameGlobalConfig: { changeConsume: { type: 3, id: 0, count: 50 } },
  avatarConfig: {
    3: { type: 1, icon: 3, sort: 1 },
    4: { type: 1, icon: 4, sort: 2, price: { type: 2, id: 0, count: 5 }, property: [[6, 2]] },
    101: { type: 2, icon: 101, sort: 1 },
  },
  avatarGlobalConfig: { avatarDefault: 3, avatarbgDefault: 101 },
  sysUnlockConfig: {
    11: content.tables.sysUnlockConfig[11],
    14: { unlockCond: [[2, 2, 0]] },
    15: { unlockCond: [[51, 9999, 0]] },
  },
  hbconfig: { 2000: { name: "金币" }, 3000: { name: "钻石" } },
};

/** Folders for one server; `resources` has its tables. */
export function makeWorld() {
  const folder = makeFolder();
  const [state, resources] = [join(folder, "state"), join(folder, "resources")];
  mkdirSync(join(resources, "config"), { recursive: true });
  writeFileSync(join(resources, "config/config.json"), JSON.stringify(tables));
  writeFileSync(join(resources, "config/modnar.json"), JSON.stringify({ ver: 1, num: [0, 5000, 9999] }));
  return { state, resources, remove: () => rmSync(folder, { recursive: true, force: true }) };
}

/** A game server in this process, without a page. Like the page's server it throws at addresses that are none. */
export async function startServer(world = makeWorld()) {
  const http = createServer(({ url }, response) => {
    new URL(url!, "http://page");
    response.writeHead(404).end();
  });
  const sockets = new Set<Socket>();
  http.on("connection", (socket) => sockets.add(socket));
  const game = attachGame(http, world);
  // Tests turn the machine's clock by hand.
  readTimeFrom(() => Date.now());
  // How busy the machine is must not change what happens.
  game.turns.length = Number.POSITIVE_INFINITY;
  await new Promise<void>((resolve) => http.listen(0, "127.0.0.1", resolve));
  const { port } = http.address() as AddressInfo;
  const stop = async () => {
    for (const socket of sockets) socket.destroy();
    await new Promise((resolve) => http.close(resolve));
    await game.saves.done();
    world.remove();
  };
  return { game, http, port, stop, world, password: game.settings.password };
}

/** A server for all tests of a file. With `now` they begin then, and their clock stands still. */
export function useServer(now?: number | Date) {
  const server = {} as Awaited<ReturnType<typeof startServer>>;
  beforeAll(async () => {
    if (now !== undefined) vi.useFakeTimers({ toFake: ["Date"], now });
    Object.assign(server, await startServer());
  });
  afterAll(async () => {
    await server.stop();
    if (now !== undefined) vi.useRealTimers();
  });
  return server;
}
