import { setImmediate } from "node:timers/promises";
import { syncFolder } from "./disk";
import type { Player } from "./player";

/** Brings changed players to the disk. All that changes while it is busy goes together, and is answered after it. */
export class Saves {
  #waiting = new Set<Player>();
  #running: Promise<void> | null = null;
  #isStopped = false;

  constructor(private readonly folder: string) {}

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
  }

  async #run(): Promise<void> {
    // What else comes in this turn goes along.
    await setImmediate();
    while (this.#waiting.size > 0 && !this.#isStopped) {
      const players = [...this.#waiting];
      this.#waiting.clear();
      const answers = await Promise.all(players.map((player) => player.store()));
      await syncFolder(this.folder);
      for (const answer of answers) answer();
    }
    this.#running = null;
  }
}
