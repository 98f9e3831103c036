import { closeSync, existsSync, fsyncSync, openSync, readFileSync, renameSync, writeFileSync } from "node:fs";
import { dirname } from "node:path";

/** The text of a file; null when there is none. */
export function readText(file: string): string | null {
  return existsSync(file) ? readFileSync(file, "utf8") : null;
}

/**
 * Replaces a file in one step: whatever stops the machine, either the old or the new text is there,
 * and once this returns it is the new one. `known` is what the file holds as far as we know (null: no file);
 * what a second server on the same folder has written is never lost.
 */
export function writeSafely(file: string, known: string | null, text: string): void {
  if (readText(file) !== known)
    throw new Error(`${file} was changed from outside: is a second server running?`);
  const next = `${file}.next`;
  const handle = openSync(next, "w", 0o600);
  try {
    writeFileSync(handle, text);
    fsyncSync(handle);
  } finally {
    closeSync(handle);
  }
  renameSync(next, file);
  syncFolder(dirname(file));
}

/** A new name is on disk only once its folder is. Windows cannot open folders, and needs no such step. */
function syncFolder(folder: string): void {
  if (process.platform === "win32") return;
  const handle = openSync(folder, "r");
  try {
    fsyncSync(handle);
  } finally {
    closeSync(handle);
  }
}
