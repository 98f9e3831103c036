import { fork } from "node:child_process";
import { once } from "node:events";
import { join } from "node:path";
import type { Audience } from "./page";

/** Else each thread keeps a hundred megabytes of free memory for itself. A process hears of it only before it begins. */
const settings = { MALLOC_ARENA_MAX: "2" };

/** Makes the page in a process of its own: the game's server keeps nothing of the memory that this takes. */
export async function makeApart(page: string, audience: Audience): Promise<void> {
  const script = join(import.meta.dirname, "publish.ts");
  const maker = fork(script, ["--page", page, "--for", audience], { env: { ...settings, ...process.env } });
  let isMade = false;
  maker.once("message", () => {
    isMade = true;
    maker.disconnect();
  });
  await once(maker, "exit");
  // It has told why.
  if (!isMade) process.exit(1);
}
