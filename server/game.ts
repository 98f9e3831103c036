import { mkdirSync } from "node:fs";
import { join } from "node:path";
import type { PlayType } from "../src/shared/battle";
import type { Brought, BroughtBy, BroughtHero } from "../src/shared/brought";
import type { SeededNumbers } from "../src/shared/seededNumbers";
import type { Tables } from "../src/shared/tables";
import type { ActType } from "../src/shared/tables/activities";
import { dayOf, serverTime } from "./clock";
import type { Connection } from "./connection";
import type { ActivityKind, Feature, Goods } from "./feature";
import { features } from "./features";
import type { Mode } from "./features/battle/mode";
import { Guests } from "./guests";
import { People } from "./people";
import type { Player } from "./player";
import { Saves } from "./saves";
import { loadSettings, type Settings } from "./settings";
import { Turns } from "./turns";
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
  readonly people: People;
  readonly saves: Saves;
  /** By account, from the accepted password on. */
  readonly connections = new Map<string, Connection>();
  readonly guests = new Guests();
  readonly turns = new Turns();
  /** The day that the connected clients know of. */
  #day = dayOf(serverTime());
  /** When the clock was last looked at. */
  #time = serverTime();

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
    const folder = join(stateFolder, "players");
    mkdirSync(folder, { recursive: true });
    this.saves = new Saves(folder);
    this.people = new People(this, folder);
    this.people.readAll((player) => {
      for (const feature of features) feature.met?.(player);
    });
  }

  /** Read again if he was away. */
  playerOf(account: string): Player | undefined {
    return this.people.find(account);
  }

  /** Where a player can be told something now. */
  connectionOf(player: Player): Connection | undefined {
    const connection = this.connections.get(player.state.account);
    return connection?.player === player ? connection : undefined;
  }

  /** The new player of an account that has none yet. */
  createPlayer(account: string): Player {
    return this.people.create(account);
  }

  /** To be called about once a second: moves on those players for whom time alone has changed something. */
  tick(): void {
    this.guests.tick();
    for (const { world } of this.features) world?.tick?.(this);
    const time = serverTime();
    const day = dayOf(time - DayNewsTime);
    const isNewDay = day > this.#day;
    this.#day = day;
    // What waits for a time that a wrong clock has shown would wait for long.
    const isBack = time < this.#time;
    this.#time = time;
    const present = [...this.connections.values()].flatMap(({ player }) => player ?? []);
    void this.turns.forAll(present, (player) => {
      if (isNewDay) {
        // First the day begins for him: what that brings is part of the state that he is told.
        player.run(() => {});
        player.run(() => this.#tellDay(player));
      } else if (isBack || this.#isDue(player, time)) player.run(() => {});
    });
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
}
