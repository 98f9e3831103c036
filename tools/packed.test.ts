import { createReadStream, mkdirSync, mkdtempSync, type ReadStream, rmSync, writeFileSync } from "node:fs";
import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { packFiles, servePacked } from "./packed";

const folder = mkdtempSync(join(tmpdir(), "page-"));
const text = "const bean = 1;\n".repeat(200);
let server: Server;
let address: string;
/** What the page's own server reads for the last browser. */
let source: ReadStream;

beforeAll(async () => {
  mkdirSync(join(folder, "assets"));
  writeFileSync(join(folder, "assets/game.js"), text);
  writeFileSync(join(folder, "tables.json"), text);
  await packFiles(folder);
  const serve = servePacked(folder);
  server = createServer((request, reply) =>
    serve(request, reply, () => {
      if (request.url !== "/long.mp3") {
        reply.end("plain");
        return;
      }
      source = createReadStream(join(folder, "long.mp3"));
      source.pipe(reply);
    }),
  ).listen(0);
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

it("closes what a browser does not read to its end, and survives a file that is gone", async () => {
  const hangUp = new AbortController();
  await expect(fetch(`${address}long.mp3`)).rejects.toThrow();
  writeFileSync(join(folder, "long.mp3"), Buffer.alloc(2 ** 25));
  await fetch(`${address}long.mp3`, { signal: hangUp.signal });
  hangUp.abort();
  await vi.waitUntil(() => source.closed);
});
