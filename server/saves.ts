import { setImmediate } from "node:timers/promises";
import { Journal } from "./journal";
import type { Player } from "./player";

/** More are not written at once: the first of them would wait for the last. */
const AtOnce = 100;

/** Brings changed players to the disk. All that changes while it is busy goes together, and is answered after it. */
export class Saves {
  readonly journal: Journal;
  #waiting = new Set<Player>();
  #running: Promise<void> | null = null;
  #isStopped = false;
  /** The disk takes nothing: told once, however many players try. */
  #isFailing = false;

  constructor(folder: string) {
    this.journal = new Journal(folder);
  }

  add(player: Player): void {
    this.#waiting.add(player);
    this.#running ??= this.#run();
  }

  /** Resolves when no change waits any more. */
  async done(): Promise<void> {
    await this.#running;
  }

  /** As if the process had ended: what waits is lost, and nobody was told of it. */
  stop(): void {
    this.#isStopped = true;
    this.journal.end();
  }

  async #run(): Promise<void> {
    // What else comes in this turn goes along.
    await setImmediate();
    while (this.#waiting.size > 0 && !this.#isStopped) {
      const players = [...this.#waiting].slice(0, AtOnce);
      for (const player of players) this.#waiting.delete(player);
      await this.#store(players);
    }
    this.#running = null;
  }

  async #store(players: readonly Player[]): Promise<void> {
    const stores = players.map((player) => ({ file: player.file, ...player.store() }));
    const changed = stores.flatMap(({ file, text }) => (text === undefined ? [] : [[file, text] as const]));
    let isKept = true;
    try {
      await this.journal.write(new Map(changed));
      if (this.#isFailing && changed.length > 0) {
        console.warn("Changes are kept again.");
        this.#isFailing = false;
      }
    } catch (error) {
      if (!this.#isFailing) console.error("Changes cannot be kept, and are taken back:", error);
      this.#isFailing = true;
      isKept = false;
    }
    for (const { text, end } of stores) end(isKept || text === undefined);
  }
}
