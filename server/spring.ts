import { HeroStatus } from "../src/shared/tables/heroes";
import type { Player } from "./player";

declare module "./player" {
  interface PlayerState {
    spring: Spring;
  }
}

/** The resonance spring: who stands in it fights with its level. */
export interface Spring {
  /** The open ones; further ones are bought. */
  places: Place[];
  /** Ads watched today to shorten a rest, and the place that the next one is for, from 1. */
  ads: number;
  adPlace: number;
  /** What the client was told last. */
  level: number;
  top: number[];
}

export interface Place {
  /** 0: nobody. */
  hero: number;
  /** Server time until which it rests after somebody has left. */
  until: number;
}

/** So many of the strongest feed the spring. */
const TopCount = 4;

export const standsInSpring = ({ state }: Player, id: number): boolean =>
  state.spring.places.some((place) => place.hero === id);

/** The heroes of the highest levels of their own, the best first. Among equals those who stand in the spring come last. */
export function topHeroes(player: Player): number[] {
  const { heroes } = player.state;
  const { heroConfig } = player.game.tables;
  return Object.keys(heroes)
    .map(Number)
    .filter((id) => heroes[id].status === HeroStatus.Summoned && heroConfig[id])
    .sort(
      (a, b) =>
        heroes[b].level - heroes[a].level ||
        Number(standsInSpring(player, a)) - Number(standsInSpring(player, b)) ||
        heroConfig[b].quality - heroConfig[a].quality ||
        a - b,
    )
    .slice(0, TopCount);
}

/** The spring is as high as the lowest of them. */
export const springLevel = ({ state }: Player, top: readonly number[]): number =>
  Math.min(...top.map((id) => state.heroes[id].level));

/** The level that a hero fights with: its own, or what the spring lends it. */
export function fightLevel(player: Player, id: number): number {
  const { level } = player.state.heroes[id];
  if (!standsInSpring(player, id)) return level;
  const highest = Object.keys(player.game.tables.heroUpConfig[id] ?? {}).length;
  return Math.max(level, Math.min(springLevel(player, topHeroes(player)), highest));
}
