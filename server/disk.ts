import { closeSync, existsSync, fsyncSync, openSync, readFileSync, renameSync, writeFileSync } from "node:fs";
import { open, rename } from "node:fs/promises";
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

const nextOf = (file: string) => `${file}.next`;

/**
 * Replaces a file in one step: whatever stops the machine, either the old or the new text is there. After
 * `syncFolder` it is the new one.
 */
export async function replaceFile(file: string, text: string): Promise<void> {
  const next = await open(nextOf(file), "w", 0o600);
  try {
    await next.writeFile(text);
    await next.sync();
  } finally {
    await next.close();
  }
  await rename(nextOf(file), file);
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
  const next = openSync(nextOf(file), "w", 0o600);
  try {
    writeFileSync(next, text);
    fsyncSync(next);
  } finally {
    closeSync(next);
  }
  renameSync(nextOf(file), file);
  void syncFolder(dirname(file));
}
