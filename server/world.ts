import { join } from "node:path";
import { createFile, readKept } from "./disk";
import type { Feature } from "./feature";

/** What belongs to no player: settled rankings, rounds ... Each feature declares its own part. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface WorldState {}

export class World {
  readonly #file: string;
  #text: string;
  #state: WorldState;

  constructor(folder: string, features: readonly Feature[]) {
    this.#file = join(folder, "world.json");
    const kept = readKept<WorldState>(this.#file);
    const parts = features.map((feature) => feature.world?.start?.() ?? {});
    this.#state = Object.assign({}, ...parts, kept);
    this.#text = JSON.stringify(kept);
  }

  get state(): Readonly<WorldState> {
    return this.#state;
  }

  /**
   * All of it or nothing, on disk before this returns: it is rare. Call it outside of `Player.run`, whose refusal would
   * not take it back.
   */
  change(work: (state: WorldState) => void): void {
    const next = structuredClone(this.#state);
    work(next);
    const text = JSON.stringify(next);
    if (text !== this.#text) createFile(this.#file, text);
    this.#text = text;
    this.#state = next;
  }
}
