// "npm run dev": the game from its sources. Changed code, layouts, pictures and tables show in the open page.
// Several can run beside each other: "npm run dev -- --port 8091 --state state/second".
import { readdirSync, readFileSync } from "node:fs";
import type { Server } from "node:http";
import { join, resolve } from "node:path";
import { parseArgs } from "node:util";
import { createServer, normalizePath } from "vite";
import { allTables } from "../src/shared/tableFiles";
import { makeContent } from "./make";
import { pageConfig } from "./page";
import { port, root } from "./project";
import { refuseSecond } from "./refuseSecond";

const { values: options } = parseArgs({
  options: {
    port: { type: "string", default: String(port) },
    /** Folder of all that the game server keeps. */
    state: { type: "string", default: join(root, "state") },
  },
});

const state = resolve(options.state);
/** What players have done is nobody's to read, and changes no page. Signs of patterns in a folder's name mean themselves. */
const players = [join(root, "state"), state].map(
  (folder) => `${normalizePath(folder).replace(/[^\w/]/g, "?")}/**`,
);
refuseSecond(state);
await makeContent(true);
const server = await createServer({
  ...pageConfig(root, "developers"),
  server: {
    port: Number(options.port),
    watch: { ignored: ["**/generated/**", "**/dist*/**", ...players] },
    // Pages of other servers on this machine read nothing here.
    cors: false,
    fs: { deny: [".env*", "**/.git/**", ...players] },
  },
});
await server.listen();
const { attachGame } = await import("../server");
const resources = join(root, "generated/resources");
const game = attachGame(server.httpServer as Server, {
  state,
  resources,
  developer: true,
});

const generated = join(root, "generated");
const readBuilt = (address: string) => JSON.parse(readFileSync(join(generated, address), "utf8"));
const allFiles = () => readdirSync(generated, { recursive: true, encoding: "utf8" });
const served = new Set(allFiles());

/** The page's server answers for no file that it has not heard of: the first picture of a new window, for example. */
function announceNewFiles(): void {
  for (const file of allFiles()) {
    if (served.has(file)) continue;
    served.add(file);
    server.watcher.emit("add", join(generated, file));
  }
}

let running = false;
let again = false;

/** One build at a time; changes that come meanwhile are taken together by the next one. */
async function rebuild(): Promise<void> {
  again = true;
  if (running) return;
  running = true;
  while (again) {
    again = false;
    const report = await makeContent(true).catch(console.error);
    if (!report?.changed) continue;
    Object.assign(game.tables, allTables(readBuilt));
    announceNewFiles();
    server.ws.send({ type: "full-reload" });
  }
  running = false;
}

server.watcher.on("all", (_event, file) => {
  if (/\.(tsx?|proto)$/.test(file)) rebuild();
});
const address = server.resolvedUrls?.local[0];
console.log(`Play at ${address}\nWithout film and guides: ${address}?guides=off`);
