import { randomBytes } from "node:crypto";
import { existsSync, mkdirSync } from "node:fs";
import { join } from "node:path";
import { serverTime } from "./clock";
import { createFile, readKept } from "./disk";

/** Settings of this server, in `settings.json` of its state folder. Made at the first start, then kept. */
export interface Settings {
  /** Signs in any account that is typed on the test platform: 32 hexadecimal digits. The page gets it, no log does. */
  password: string;
  /** Signs what the login web service hands out. */
  secret: string;
  /** Server time of the first start. */
  opened: number;
  /** Accounts that may send developer commands. */
  developers: string[];
}

export function loadSettings(folder: string): Settings {
  mkdirSync(folder, { recursive: true });
  const file = join(folder, "settings.json");
  const kept = readKept<Settings>(file);
  // New passwords would lock out those who have one, and a new first day would turn the events.
  if (existsSync(file) && !(kept?.password && kept.secret && kept.opened))
    throw new Error(
      `${file} is empty. Put back a copy of it, or remove it: then the server begins with new passwords.`,
    );
  const settings: Settings = {
    password: randomBytes(16).toString("hex"),
    secret: randomBytes(32).toString("hex"),
    opened: serverTime(),
    developers: [],
    ...kept,
  };
  const isWhole = kept && Object.keys(settings).every((name) => name in kept);
  if (!isWhole) createFile(file, JSON.stringify(settings, null, 2));
  return settings;
}
