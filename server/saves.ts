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
    let fault: unknown;
    try {
      await this.journal.write(new Map(changed));
    } catch (error) {
      fault = error ?? new Error("not written");
    }
    for (const { text, end } of stores) end(text === undefined ? undefined : fault);
  }
}
