import { randomBytes } from "node:crypto";
import { existsSync, mkdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { serverTime } from "./clock";
import { createFile } from "./disk";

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
  const kept = existsSync(file) ? read(file) : {};
  const settings: Settings = {
    password: randomBytes(16).toString("hex"),
    secret: randomBytes(32).toString("hex"),
    opened: serverTime(),
    developers: [],
    ...kept,
  };
  const isWhole = Object.keys(settings).every((name) => name in kept);
  if (!isWhole) createFile(file, JSON.stringify(settings, null, 2));
  return settings;
}

/** Throws when somebody has spoiled them: new passwords would lock out players, a new first day would end their events. */
function read(file: string): Partial<Settings> {
  try {
    const kept: Partial<Settings> = JSON.parse(readFileSync(file, "utf8"));
    if (kept.password && kept.secret && kept.opened) return kept;
  } catch {
    // The reason may quote a password.
  }
  throw new Error(
    `${file} is damaged. Mend it, or put back a copy. Without the file the server begins with new passwords.`,
  );
}
