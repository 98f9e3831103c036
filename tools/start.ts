// "npm start": builds what has changed, then serves the page and the game in one process.
import type { Server } from "node:http";
import { join } from "node:path";
import { parseArgs } from "node:util";
import type { Plugin } from "vite";
import { makeApart } from "./apart";
import { isMade } from "./made";
import { servePacked } from "./packed";
import type { Audience } from "./page";
import { pageFolder, port, root } from "./project";
import { refuseSecond } from "./refuseSecond";

const { values: options } = parseArgs({
  options: {
    port: { type: "string", default: String(port) },
    /** Lets other machines play too. */
    open: { type: "boolean", default: false },
    /** Who opens the page. All but players may look through it, and send developer commands from every account. */
    for: { type: "string", default: "players" },
    /** Folder of the built page. */
    page: { type: "string" },
    /** Folder of all that the game server keeps. */
    state: { type: "string", default: join(root, "state") },
  },
});

refuseSecond(options.state);
const audience = options.for as Audience;
const page = options.page ?? pageFolder(audience);
if (!isMade(page, audience)) await makeApart(page, audience);
// Only now, so that they take no memory while the page is made, which also makes the message codecs.
const [{ preview }, { attachGame }] = await Promise.all([import("vite"), import("../server")]);
const game: Plugin = {
  name: "game",
  // Before the port opens: pages that wait for the server's return try only a few times.
  configurePreviewServer({ middlewares, httpServer }) {
    middlewares.use(servePacked(page));
    attachGame(httpServer as Server, {
      state: options.state,
      resources: join(page, "resources"),
      open: options.open,
      developer: audience !== "players",
    });
  },
};
const server = await preview({
  root,
  appType: "mpa",
  logLevel: "warn",
  plugins: [game],
  build: { outDir: page },
  preview: { port: Number(options.port), host: options.open ? "0.0.0.0" : "localhost" },
});
// An exit in order, unlike that of a killed process.
for (const signal of ["SIGINT", "SIGTERM"]) process.once(signal, () => process.exit());
console.log(`Play at ${server.resolvedUrls?.local[0]}`);
