import { mkdirSync, readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import type { PlayType } from "../src/shared/battle";
import type { Brought, BroughtBy, BroughtHero } from "../src/shared/brought";
import type { SeededNumbers } from "../src/shared/seededNumbers";
import type { Tables } from "../src/shared/tables";
import type { ActType } from "../src/shared/tables/activities";
import { dayOf, serverTime } from "./clock";
import type { Connection } from "./connection";
import { createFile } from "./disk";
import type { ActivityKind, Feature, Goods } from "./feature";
import { features } from "./features";
import type { Mode } from "./features/battle/mode";
import { Guests } from "./guests";
import { Player, type PlayerState } from "./player";
import { Rests } from "./rests";
import { Saves } from "./saves";
import { loadSettings, type Settings } from "./settings";
import { World } from "./world";

/**
 * Seconds after midnight at which clients are told of the new day. They find out by themselves five seconds after it
 * and then drop some of what they hold.
 */
const DayNewsTime = 10;

type Handler = (player: Player, message: object) => object | undefined;
type View = (player: Player) => object | object[];
type Check = NonNullable<Feature["conditions"]>[number];
type Bring = (player: Player, heroes: readonly BroughtHero[]) => Brought;

/** What all features serve of one kind, by id. */
function collect<T>(
  kind: "requests" | "streams" | "views" | "goods" | "conditions" | "battle" | "activities" | "modes",
): Map<number, T> {
  const all = new Map<number, T>();
  for (const [id, part] of features.flatMap((feature) => Object.entries(feature[kind] ?? {}))) {
    if (all.has(Number(id))) throw new Error(`Two features serve ${kind} ${id}.`);
    all.set(Number(id), part as T);
  }
  return all;
}

/** The server as a whole: its players, who of them is connected, and what the features serve. */
export class Game {
  readonly features = features;
  readonly requests = collect<Handler>("requests");
  readonly streams = collect<Handler>("streams");
  readonly views = collect<View>("views");
  readonly goods = collect<Goods>("goods");
  readonly conditions = collect<Check>("conditions");
  readonly activityKinds: ReadonlyMap<ActType, ActivityKind> = collect<ActivityKind>("activities");
  readonly brought: ReadonlyMap<BroughtBy, Bring> = collect<Bring>("battle");
  readonly modes: ReadonlyMap<PlayType, Mode> = collect<Mode>("modes");

  readonly settings: Settings;
  readonly world: World;
  readonly saves: Saves;
  /** By account, from the accepted password on. */
  readonly connections = new Map<string, Connection>();
  readonly guests = new Guests();
  readonly rests = new Rests();
  readonly #players = new Map<string, Player>();
  /** Accounts whose player cannot be read: they would begin anew, and lose him for good. */
  readonly #lost = new Set<string>();
  #lastId = 0;
  /** The day that the connected clients know of. */
  #day = dayOf(serverTime());
  readonly #folder: string;

  constructor(
    readonly stateFolder: string,
    readonly tables: Tables,
    /** What battles draw from. */
    readonly numbers: SeededNumbers,
    /** Every account is a developer's. */
    readonly isForDevelopers = false,
  ) {
    this.settings = loadSettings(stateFolder);
    this.world = new World(stateFolder, features);
    this.#folder = join(stateFolder, "players");
    mkdirSync(this.#folder, { recursive: true });
    this.saves = new Saves(this.#folder);
    for (const name of readdirSync(this.#folder)) if (name.endsWith(".json")) this.#load(name);
  }

  #load(name: string): void {
    this.#lastId = Math.max(this.#lastId, Number.parseInt(name, 10) || 0);
    const file = join(this.#folder, name);
    let text = "";
    try {
      text = readFileSync(file, "utf8");
      this.#add(new Player(this, file, text));
    } catch (error) {
      const account = accountIn(text);
      this.#lost.add(account);
      const whose = account ? "its account" : "whoever has no player yet";
      console.error(`${file} cannot be read. Until it is mended or taken away, ${whose} is refused.`, error);
    }
  }

  /** The account may have a player in a file that cannot be read. */
  hasLost(account: string): boolean {
    return !this.#players.has(account) && (this.#lost.has(account) || this.#lost.has(""));
  }

  get players(): Player[] {
    return [...this.#players.values()];
  }

  playerOf(account: string): Player | undefined {
    return this.#players.get(account);
  }

  /** Where a player can be told something now. */
  connectionOf(player: Player): Connection | undefined {
    const connection = this.connections.get(player.state.account);
    return connection?.player === player ? connection : undefined;
  }

  /** The new player of an account that has none yet. */
  createPlayer(account: string): Player {
    const actorId = this.#lastId + 1;
    let name = `冒险者${actorId}`;
    while (this.hasName(name)) name += "1";
    const created = serverTime();
    const first: Partial<PlayerState> = { account, actorId, name, created, day: dayOf(created) };
    const file = join(this.#folder, `${actorId}.json`);
    const text = JSON.stringify(first);
    createFile(file, text);
    this.#lastId = actorId;
    return this.#add(new Player(this, file, text));
  }

  /** To be called about once a second: moves on those players for whom time alone has changed something. */
  tick(): void {
    this.guests.tick();
    for (const { world } of this.features) world?.tick?.(this);
    const time = serverTime();
    const day = dayOf(time - DayNewsTime);
    const isNewDay = day > this.#day;
    this.#day = day;
    for (const { player } of this.connections.values()) {
      if (player && isNewDay) player.run(() => this.#tellDay(player));
      else if (player && this.#isDue(player, time)) player.run(() => {});
    }
  }

  #tellDay(player: Player): void {
    for (const { daily } of this.features) for (const id of daily?.views ?? []) player.push(id);
  }

  #isDue(player: Player, time: number): boolean {
    return this.features.some((feature) => {
      const due = feature.due?.(player) ?? 0;
      return due > 0 && due <= time;
    });
  }

  hasName(name: string): boolean {
    return this.players.some((player) => player.state.name === name);
  }

  #add(player: Player): Player {
    this.#players.set(player.state.account, player);
    return player;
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
