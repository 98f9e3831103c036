import type { GameModelBase, WindowName } from "../base";
import type { Brought, BroughtBy, BroughtHero } from "../shared/brought";
import type { CondType } from "../shared/conditions";
import type { RedDotHand } from "./reddot/RedDotHand";

/**
 * What a feature adds to the game. Each folder has a `feature.ts` that exports its own by default, and a `windows.ts`
 * with its window classes: these load behind the login.
 */
export interface Feature {
  /** By name; `src/main/models.ts` gives the order in which they start. */
  models?: Readonly<Record<string, { readonly Ins: GameModelBase }>>;
  /** How much the player owns of goods that are no plain currency, by award type. */
  stocks?: Readonly<Record<number, (id: number) => number>>;
  /** Handlers of badges, by the name of their class. What hangs under them comes later in `reddot/order.ts`. */
  redDots?: Readonly<Record<string, new () => RedDotHand>>;
  /** Whether an unlock condition holds. */
  conditions?: { readonly [Type in CondType]?: (a: number, b: number) => boolean };
  /** Files that a page of the home screen shows beside its packages. The page waits for them. */
  pictures?: { readonly [Page in WindowName]?: () => readonly string[] };
  /** What it brings into a battle. The server's half of the feature has to come to the same. */
  battle?: { readonly [By in BroughtBy]?: (heroes: readonly BroughtHero[]) => Brought };
}

/** All features together. Whoever needs one of them asks here, and knows no other feature. */
export const features = {
  models: new Map<string, { readonly Ins: GameModelBase }>(),
  stocks: new Map<number, (id: number) => number>(),
  conditions: new Map<number, (a: number, b: number) => boolean>(),
  redDots: new Map<string, new () => RedDotHand>(),
  pictures: new Map<string, () => readonly string[]>(),
  battle: new Map<BroughtBy, (heroes: readonly BroughtHero[]) => Brought>(),
};

export function addFeature({
  models = {},
  stocks = {},
  conditions = {},
  redDots = {},
  pictures = {},
  battle = {},
}: Feature): void {
  add(features.models, Object.entries(models));
  add(features.stocks, byNumber(stocks));
  add(features.conditions, byNumber(conditions));
  add(features.redDots, Object.entries(redDots));
  add(features.pictures, Object.entries(pictures));
  add(features.battle, byNumber(battle));
}

const byNumber = <T>(parts: { readonly [key: number]: T | undefined }) =>
  Object.entries(parts).map(([key, part]): [number, T] => [Number(key), part!]);

function add<Key, Part>(all: Map<Key, Part>, parts: [Key, Part][]): void {
  for (const [key, part] of parts) {
    if (all.has(key)) throw new Error(`Two features add ${key}.`);
    all.set(key, part);
  }
}
