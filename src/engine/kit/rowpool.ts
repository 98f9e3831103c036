import type { UiObject } from "./object";
import { UiPackage } from "./package";

/** Makes the rows of a list, and keeps those that it does not show now. */
export class RowPool {
  readonly #free = new Map<string, UiObject[]>();
  /** Wherever they are: who only measures a row need not give it back. */
  readonly #made = new Set<UiObject>();
  #missing = "";

  /** Null and one console line when there is no such component. */
  take(url: string): UiObject | null {
    const row = this.#free.get(fullUrl(url))?.pop() ?? UiPackage.createFromURL(url);
    if (row) {
      this.#made.add(row);
    } else if (url !== this.#missing) {
      this.#missing = url;
      console.warn(`No component "${url}" for the rows of a list`);
    }
    return row;
  }

  give(row: UiObject): void {
    row.removeFromParent();
    const url = row.resourceURL;
    const free = this.#free.get(url);
    if (!free) this.#free.set(url, [row]);
    else if (!free.includes(row)) free.push(row);
  }

  isOf(row: UiObject, url: string): boolean {
    return row.resourceURL === fullUrl(url);
  }

  dispose(): void {
    for (const row of this.#made) row.dispose();
    this.#made.clear();
    this.#free.clear();
  }
}

const fullUrl = (url: string) => (url.startsWith("ui://") ? url : `ui://${url}`);
