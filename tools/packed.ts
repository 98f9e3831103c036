import { createReadStream, readdirSync } from "node:fs";
import { readFile, writeFile } from "node:fs/promises";
import type { ServerResponse } from "node:http";
import { join } from "node:path";
import { pipeline, type Readable } from "node:stream";
import { promisify } from "node:util";
import { brotliCompress } from "node:zlib";
import type { Connect } from "vite";

/** What shrinks by packing, with the type that the browser is told. Pictures, sounds and fonts are packed already. */
const types: Readonly<Record<string, string>> = {
  js: "text/javascript",
  json: "application/json",
  fui: "application/json",
  lh: "application/json",
  ls: "application/json",
  skel: "application/json",
  mc: "application/json",
};
const ending = ".br";
/** Bytes from which packing pays. */
const worthwhile = 1024;

const typeOf = (file: string) => types[file.split(".").at(-1)!];

/** Lays a packed copy beside each file of a built page: once here rather than at every visit. */
export async function packFiles(folder: string): Promise<void> {
  const files = readdirSync(folder, { recursive: true, encoding: "utf8" }).filter(typeOf);
  const pack = promisify(brotliCompress);
  await Promise.all(
    files.map(async (file) => {
      const text = await readFile(join(folder, file));
      if (text.length >= worthwhile) await writeFile(join(folder, file + ending), await pack(text));
    }),
  );
}

/**
 * Serves the packed copies, and lets browsers keep what has a name of its own for each content: scripts, and resources
 * with a version. A browser that need not ask for its scripts keeps them compiled too.
 */
export function servePacked(folder: string): Connect.NextHandleFunction {
  const known = new Set(readdirSync(folder, { recursive: true, encoding: "utf8" }));
  return (request, reply, next) => {
    closeWith(reply);
    const { pathname, searchParams } = new URL(request.url ?? "/", "http://page");
    const file = decodeURI(pathname).slice(1);
    // That one is missing must not be remembered.
    if (!known.has(file)) {
      next();
      return;
    }
    const isKept = file.startsWith("assets/") || searchParams.has("v");
    if (isKept) reply.setHeader("Cache-Control", "max-age=31536000, immutable");
    const packed = file + ending;
    if (!known.has(packed) || !/\bbr\b/.test(String(request.headers["accept-encoding"]))) {
      next();
      return;
    }
    reply.setHeader("Content-Type", `${typeOf(file)}; charset=utf-8`);
    reply.setHeader("Content-Encoding", "br");
    reply.setHeader("Vary", "Accept-Encoding");
    // A browser that hangs up ends the reading too.
    pipeline(createReadStream(join(folder, packed)), reply, () => {});
  };
}

/** What the page's server reads for a browser that hangs up is closed too: there may be only so many open files. */
function closeWith(reply: ServerResponse): void {
  let source: Readable | undefined;
  reply.on("pipe", (file: Readable) => {
    source = file;
    // A file that cannot be opened would otherwise end the process.
    file.on("error", () => reply.destroy());
    if (reply.destroyed) file.destroy();
  });
  reply.on("close", () => source?.destroy());
}
