import { mkdirSync, readFileSync, rmdirSync, rmSync, statSync, utimesSync } from "node:fs";
import { join } from "node:path";
import { createFile } from "./disk";

interface Holder {
  process: number;
  /** When that process began: its number may be another program's by now. */
  since: string;
  /** Where it can be played; empty until it listens. */
  address: string;
}

/** Milliseconds without a sign of life after which a holder is gone, and its number may be another program's. */
const Patience = 30_000;
/** Nobody takes so many milliseconds to look and take the folder: he has died over it. */
const TakingTime = 5000;

/** One server's right to a state folder: a second one would write over what the first keeps. */
export class Hold {
  readonly #file: string;
  readonly #holder: Holder = { process: process.pid, since: beginOf(process.pid), address: "" };

  /** Throws while another server has the folder. */
  constructor(private readonly folder: string) {
    mkdirSync(folder, { recursive: true });
    this.#file = fileIn(folder);
    // Of those that start at the same moment one looks first, and the next one finds it here.
    const end = beginTaking(folder);
    try {
      refuseUsed(folder);
      this.#write();
    } finally {
      end();
    }
  }

  tell(address: string): void {
    this.#holder.address = address;
    this.#write();
  }

  /**
   * To be called more often than others are patient. Throws when another server has taken the folder meanwhile, as after
   * a long sleep of the machine: two that write there would spoil everything.
   */
  renew(): void {
    const holder = read(this.#file);
    if (holder && !this.#isOurs(holder))
      throw new Error(`${this.folder} has been taken by another game server.`);
    try {
      const now = new Date();
      if (holder) utimesSync(this.#file, now, now);
      else this.#write();
    } catch (error) {
      console.warn(`${this.#file} cannot be renewed:`, error);
    }
  }

  end(): void {
    const holder = read(this.#file);
    if (holder && this.#isOurs(holder)) rmSync(this.#file, { force: true });
  }

  #isOurs = ({ process, since }: Holder) => process === this.#holder.process && since === this.#holder.since;

  #write(): void {
    createFile(this.#file, JSON.stringify(this.#holder));
  }
}

/** Throws while a server has the folder, and tells where that one is. */
export function refuseUsed(folder: string): void {
  const file = fileIn(folder);
  const holder = read(file);
  const sign = statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0;
  if (!holder || Date.now() - sign > Patience || !isRunning(holder)) return;
  const at = holder.address && ` at ${holder.address}`;
  throw new Error(`${folder} is in use: a game server runs already${at}.`);
}

/** Only one can make a folder. What is returned lets the next one in. */
function beginTaking(folder: string): () => void {
  const sign = join(folder, "starting");
  try {
    if (Date.now() - statSync(sign).mtimeMs > TakingTime) rmdirSync(sign);
  } catch {
    // Nobody has died over it.
  }
  try {
    mkdirSync(sign);
  } catch (cause) {
    throw new Error(`${folder} is in use: another game server starts there, or nothing can be written.`, {
      cause,
    });
  }
  return () => rmdirSync(sign);
}

const fileIn = (folder: string) => join(folder, "running.json");

function read(file: string): Holder | null {
  try {
    return JSON.parse(readFileSync(file, "utf8"));
  } catch {
    return null;
  }
}

function isRunning({ process: id, since }: Holder): boolean {
  try {
    process.kill(id, 0);
  } catch (error) {
    // That process runs, but is another user's.
    if ((error as NodeJS.ErrnoException).code !== "EPERM") return false;
  }
  return !since || beginOf(id) === since;
}

/** Where the system tells it, as Linux does; elsewhere empty. */
function beginOf(id: number): string {
  try {
    // Behind the program's name, which may hold anything.
    const stand = readFileSync(`/proc/${id}/stat`, "utf8").split(")").at(-1)!;
    return stand.split(" ")[20];
  } catch {
    return "";
  }
}
