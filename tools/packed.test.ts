import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, beforeAll, expect, it } from "vitest";
import { packFiles, servePacked } from "./packed";

const folder = mkdtempSync(join(tmpdir(), "page-"));
const text = "const bean = 1;\n".repeat(200);
let server: Server;
let address: string;

beforeAll(async () => {
  mkdirSync(join(folder, "assets"));
  writeFileSync(join(folder, "assets/game.js"), text);
  writeFileSync(join(folder, "tables.json"), text);
  await packFiles(folder);
  const serve = servePacked(folder);
  server = createServer((request, reply) => serve(request, reply, () => reply.end("plain"))).listen(0);
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
});
afterAll(() => {
  server.close();
  rmSync(folder, { recursive: true });
});

it.each([
  ["assets/game.js", "br", [text, "text/javascript; charset=utf-8", true]],
  ["assets/game.js", "gzip", ["plain", null, true]],
  ["tables.json?v=1", "br", [text, "application/json; charset=utf-8", true]],
  ["tables.json", "br", [text, "application/json; charset=utf-8", false]],
  // That one is missing must not be remembered.
  ["assets/missing.js", "br", ["plain", null, false]],
  ["assets/%2e%2e/%2e%2e/secret.js", "br", ["plain", null, false]],
])("serves %s to a browser that takes %s", async (path, encoding, expected) => {
  const reply = await fetch(address + path, { headers: { "Accept-Encoding": encoding } });
  const isKept = reply.headers.get("Cache-Control")?.includes("immutable") ?? false;
  expect([await reply.text(), reply.headers.get("Content-Type"), isKept]).toEqual(expected);
});
