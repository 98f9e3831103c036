import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createInterface } from "node:readline";
import type { Audience } from "./page";
import { root } from "./project";

export interface RunningGame {
  /** Address of the page, with "/" at its end. */
  address: string;
  stop(): Promise<void>;
}

/** Starts the game as a player does, on a free port and with a page and a state folder of its own. */
export async function launchGame(audience: Audience): Promise<RunningGame> {
  const folder = mkdtempSync(join(tmpdir(), "game-"));
  const places = ["--page", join(folder, "page"), "--state", join(folder, "state")];
  const game = spawn(
    process.execPath,
    ["--import", "tsx", "tools/start.ts", "--for", audience, "--port", "0", ...places],
    {
      cwd: root,
      env: { ...process.env, NODE_ENV: "production" },
      stdio: ["ignore", "pipe", "inherit"],
    },
  );
  const ended = once(game, "exit");
  const stop = async () => {
    game.kill();
    await ended;
    rmSync(folder, { recursive: true });
  };
  for await (const line of createInterface(game.stdout)) {
    const [address] = /http:\S+/.exec(line) ?? [];
    if (address) return { address, stop };
  }
  await stop();
  throw new Error("The game did not start.");
}
