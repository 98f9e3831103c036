import { existsSync, mkdtempSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";

/** Where the system has one in memory: every change of a player waits for the disk, and a busy one takes seconds. */
const place = existsSync("/dev/shm") ? "/dev/shm" : tmpdir();
export const makeFolder = () => mkdtempSync(join(place, "game-"));
