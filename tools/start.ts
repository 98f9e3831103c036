// "npm start": builds what is missing, then serves the page and the game in one process.
import { existsSync } from "node:fs";
import type { Server } from "node:http";
import { join } from "node:path";
import { parseArgs } from "node:util";
import { type Plugin, preview } from "vite";
import { makePage, port, root } from "./make";

const { values: options } = parseArgs({
  options: {
    port: { type: "string", default: String(port) },
    /** Lets other machines play too. */
    open: { type: "boolean", default: false },
    /** Adds the gallery and what tests look through, and takes developer commands from every account. */
    developer: { type: "boolean", default: false },
    /** Folder of the built page. */
    page: { type: "string", default: join(root, "dist") },
    /** Folder of all that the game server keeps. */
    state: { type: "string", default: join(root, "state") },
  },
});

/** The names of scripts change with what they hold. A browser that need not ask for them keeps them compiled too. */
const keptScripts: Plugin = {
  name: "kept-scripts",
  configurePreviewServer({ middlewares }) {
    middlewares.use("/assets", ({ url = "" }, reply, next) => {
      // That one is missing must not be remembered.
      const isThere = existsSync(join(options.page, "assets", url));
      if (isThere) reply.setHeader("Cache-Control", "max-age=31536000, immutable");
      next();
    });
  },
};

await makePage(options.page, options.developer);
const server = await preview({
  root,
  appType: "mpa",
  logLevel: "warn",
  plugins: [keptScripts],
  build: { outDir: options.page },
  preview: { port: Number(options.port), host: options.open ? "0.0.0.0" : "localhost" },
});
// Needs the message codecs, which the build makes.
const { attachGame } = await import("../server");
attachGame(server.httpServer as Server, {
  state: options.state,
  resources: join(options.page, "resources"),
  open: options.open,
  developer: options.developer,
});
console.log(`Play at ${server.resolvedUrls?.local[0]}`);
