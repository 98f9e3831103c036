import { mkdirSync, readFileSync, rmSync, statSync, utimesSync, writeFileSync } from "node:fs";
import { join } from "node:path";

interface Holder {
  process: number;
  /** Where it can be played; empty until it listens. */
  address: string;
}

/** Milliseconds without a sign of life after which a holder is gone, and its number may be another program's. */
const Patience = 30_000;

/** One server's right to a state folder: a second one would write over what the first keeps. */
export class Hold {
  readonly #file: string;

  /** Throws while another server has the folder. */
  constructor(folder: string) {
    mkdirSync(folder, { recursive: true });
    this.#file = fileIn(folder);
    refuseUsed(folder);
    rmSync(this.#file, { force: true });
    // Fails when another one that starts at the same moment was quicker.
    this.#write("", "wx");
  }

  tell(address: string): void {
    this.#write(address, "w");
  }

  /** To be called more often than others are patient. */
  renew(): void {
    const now = new Date();
    utimesSync(this.#file, now, now);
  }

  end(): void {
    rmSync(this.#file, { force: true });
  }

  #write(address: string, flag: "w" | "wx"): void {
    const holder: Holder = { process: process.pid, address };
    writeFileSync(this.#file, JSON.stringify(holder), { flag });
  }
}

/** Throws while a server has the folder, and tells where that one is. */
export function refuseUsed(folder: string): void {
  const holder = holderOf(fileIn(folder));
  if (!holder) return;
  const at = holder.address && ` at ${holder.address}`;
  throw new Error(`${folder} is in use: a game server runs already${at}.`);
}

const fileIn = (folder: string) => join(folder, "running.json");

function holderOf(file: string): Holder | null {
  try {
    const holder: Holder = JSON.parse(readFileSync(file, "utf8"));
    const isFresh = Date.now() - statSync(file).mtimeMs < Patience;
    return isFresh && isRunning(holder.process) ? holder : null;
  } catch {
    return null;
  }
}

function isRunning(id: number): boolean {
  try {
    return process.kill(id, 0);
  } catch (error) {
    // That process runs, but is another user's.
    return (error as NodeJS.ErrnoException).code === "EPERM";
  }
}
