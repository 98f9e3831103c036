import { readdirSync } from "node:fs";
import { join } from "node:path";
import { dayOf, serverTime } from "./clock";
import { createFile } from "./disk";
import type { Game } from "./game";
import { Player, type PlayerState } from "./player";

/** What others see of a player, also while he is away. Features add what their rankings go by. */
export interface Shown
  extends Readonly<
    Pick<PlayerState, "account" | "actorId" | "name" | "avatar" | "frame" | "deployedCommander">
  > {}

function shownOf(player: Player): Shown {
  const { account, actorId, name, avatar, frame, deployedCommander } = player.state;
  const parts = player.game.features.map((feature) => feature.shows?.(player));
  return Object.assign({ account, actorId, name, avatar, frame, deployedCommander }, ...parts);
}

interface Known {
  file: string;
  shown: Shown;
  /** There is one object of a player at most: two would write over each other. It stays as long as anybody needs it. */
  player?: WeakRef<Player>;
}

/** Everybody who has ever played. Who is here is held by his connection; of the others only what is shown stays in memory. */
export class People {
  readonly #known = new Map<string, Known>();
  /** Accounts whose player cannot be read: they would begin anew, and lose him for good. */
  readonly #lost = new Set<string>();
  #lastId = 0;

  constructor(
    private readonly game: Game,
    private readonly folder: string,
  ) {}

  /** `met` hears of each. */
  readAll(met: (player: Player) => void): void {
    for (const name of readdirSync(this.folder)) {
      if (!name.endsWith(".json")) continue;
      this.#lastId = Math.max(this.#lastId, Number.parseInt(name, 10) || 0);
      const file = join(this.folder, name);
      const player = this.#read(file);
      if (!player) continue;
      this.#known.set(player.state.account, { file, shown: shownOf(player) });
      met(player);
    }
  }

  #read(file: string): Player | undefined {
    let text = "";
    try {
      text = this.game.saves.journal.read(file);
      return new Player(this.game, file, text);
    } catch (error) {
      const account = accountIn(text);
      this.#lost.add(account);
      const whose = account ? "its account" : "whoever has no player yet";
      console.error(`${file} cannot be read. Until it is mended or taken away, ${whose} is refused.`, error);
      return undefined;
    }
  }

  #add(player: Player): Player {
    const known = { file: player.file, shown: shownOf(player), player: new WeakRef(player) };
    this.#known.set(player.state.account, known);
    return player;
  }

  /** The player of an account, read again if he was away. */
  find(account: string): Player | undefined {
    const known = this.#known.get(account);
    const here = known?.player?.deref();
    if (!known || here) return here;
    const player = this.#read(known.file);
    return player && this.#add(player);
  }

  /** A new player. */
  create(account: string): Player {
    const actorId = this.#lastId + 1;
    let name = `冒险者${actorId}`;
    while (this.hasName(name)) name += "1";
    const created = serverTime();
    const first: Partial<PlayerState> = { account, actorId, name, created, day: dayOf(created) };
    const file = join(this.folder, `${actorId}.json`);
    const text = JSON.stringify(first);
    createFile(file, text);
    this.#lastId = actorId;
    return this.#add(new Player(this.game, file, text));
  }

  /** Looks at a player anew: to be called when he has changed, and before he is looked for among the others. */
  see(player: Player): Shown {
    const shown = shownOf(player);
    const known = this.#known.get(shown.account);
    if (known) known.shown = shown;
    return shown;
  }

  /** The account may have a player in a file that cannot be read. */
  hasLost(account: string): boolean {
    return this.#lost.has(account) || (this.#lost.has("") && !this.#known.has(account));
  }

  shown(account: string): Shown | undefined {
    return this.#known.get(account)?.shown;
  }

  *all(): Iterable<Shown> {
    for (const { shown } of this.#known.values()) yield shown;
  }

  hasName(name: string): boolean {
    for (const one of this.all()) if (one.name === name) return true;
    return false;
  }
}

/** The account that a player's file begins with; empty when not even that can be read. */
function accountIn(text: string): string {
  try {
    return JSON.parse(/^\{"account":("(?:[^"\\]|\\.)*")/.exec(text)?.[1] ?? '""');
  } catch {
    return "";
  }
}
