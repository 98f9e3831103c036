import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { root } from "../tools/project";

const players = 50_000;

/** How long the server needs to start when so many have played, in seconds, and its memory then, in MB. */
export async function measureKeptPlayers(): Promise<{ seconds: number; memory: number }> {
  const folder = mkdtempSync(join(tmpdir(), "game-"));
  mkdirSync(join(folder, "players"));
  const one = JSON.parse(readFileSync(join(root, "tools/play/players/day30.json"), "utf8"));
  for (let actorId = 1; actorId <= players; actorId++) {
    const player = { ...one, account: `player ${actorId}`, actorId, name: `冒险者${actorId}` };
    writeFileSync(join(folder, `players/${actorId}.json`), JSON.stringify(player));
  }
  const begun = performance.now();
  const resources = join(root, "generated/resources");
  const server = spawn(process.execPath, ["--import", "tsx", "server/test/serve.ts", folder, resources], {
    cwd: root,
    stdio: ["ignore", "pipe", "inherit"],
  });
  try {
    await once(server.stdout, "data");
    const seconds = (performance.now() - begun) / 1000;
    // Only Linux tells it.
    const status = process.platform === "linux" ? readFileSync(`/proc/${server.pid}/status`, "utf8") : "";
    return { seconds, memory: Number(/VmHWM:\s*(\d+)/.exec(status)?.[1] ?? 0) / 1024 };
  } finally {
    server.kill();
    rmSync(folder, { recursive: true });
  }
}
