import {
  closeSync,
  existsSync,
  fsyncSync,
  openSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from "node:fs";
import { open, rename, rm } from "node:fs/promises";
import { dirname } from "node:path";

/**
 * What a file keeps; null when there is none, or nothing in it. One that somebody has spoiled is laid aside: players don't
 * wait for it.
 */
export function readKept<Kept>(file: string): Partial<Kept> | null {
  const text = existsSync(file) ? readFileSync(file, "utf8").trim() : "";
  if (!text) return null;
  try {
    return JSON.parse(text);
  } catch (error) {
    renameSync(file, `${file}.damaged`);
    console.error(`${file} cannot be read and begins anew. The old one is ${file}.damaged.`, error);
    return null;
  }
}

const laterOf = (file: string) => `${file}.later`;

/**
 * Replaces a file in one step: whatever stops the machine, either the old or the new text is there. After
 * `syncFolder` it is the new one. Nothing is replaced when `isWanted` says no at last.
 */
export async function replaceFile(file: string, text: string, isWanted = () => true): Promise<void> {
  const later = laterOf(file);
  try {
    const handle = await open(later, "w", 0o600);
    try {
      await handle.writeFile(text);
      await handle.sync();
    } finally {
      await handle.close();
    }
    if (isWanted()) await rename(later, file);
  } finally {
    // What is unfinished or unwanted would fill the disk.
    await rm(later, { force: true });
  }
}

/** What `replaceFile` has under way for a file comes to nothing, as far as it has not come through. */
export function stopReplacing(file: string): void {
  rmSync(laterOf(file), { force: true });
}

/**
 * A new name is on disk only once its folder is. When that fails, the text stands under its name all the same.
 * Windows cannot open folders, and needs no such step.
 */
export async function syncFolder(folder: string): Promise<void> {
  if (process.platform === "win32") return;
  try {
    const handle = await open(folder, "r");
    await handle.sync().finally(() => handle.close());
  } catch (error) {
    console.warn(`${folder} may be behind after a power cut:`, error);
  }
}

/** The first text of a file. It is written before this returns: the server stands still meanwhile. */
export function createFile(file: string, text: string): void {
  const next = `${file}.next`;
  try {
    const handle = openSync(next, "w", 0o600);
    try {
      writeFileSync(handle, text);
      fsyncSync(handle);
    } finally {
      closeSync(handle);
    }
    renameSync(next, file);
  } catch (error) {
    rmSync(next, { force: true });
    throw error;
  }
  void syncFolder(dirname(file));
}
