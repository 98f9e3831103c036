import { OfferKind, type PlayType } from "../../../shared/battle";
import type { Tables } from "../../../shared/tables";
import { heroOfSkill, type SkillRow } from "../../../shared/tables/skills";
import { Kind } from "../skills/kinds";
import type { Battle } from "../types";

/** The battle that skills are offered in. */
export interface Situation {
  tables: Tables;
  playType: PlayType;
  chapter: number;
  /** The line-up. */
  heroes: readonly number[];
  /** How often a skill was used. */
  uses(skill: number): number;
  /** Pieces of the hero stand on the board at this stage. */
  stands(hero: number, stage: number): boolean;
}

export const situationOf = ({ env, data, start, actions, board }: Battle): Situation => ({
  tables: env.tables,
  playType: data.playType,
  chapter: data.chapter,
  heroes: start.hero.map(({ id }) => id),
  uses: (skill) => actions.Using[skill] ?? 0,
  stands: (hero, stage) => board.List.some(({ data }) => data.type === hero && data.stage === stage),
});

const OfferSize = 3;
const WheelSize = 8;
/** What it takes to see such cards. */
const Rarest = { color: 6, chapter: 3 };

/** Place of an offer's cards in `playGroupBase`: boxes share the first, wherever they stand. */
export const groupOf = (pos: number) => Math.max(0, -pos);

/** The cards that may come up in an offer of a kind: see `OfferKind`, 0 and up are boxes. */
export function candidates(situation: Situation, kind: number): SkillRow[] {
  const { tables, playType, chapter, heroes, uses, stands } = situation;
  const raisesNobody = ({ id, param = [] }: SkillRow) => {
    const [place, stage = 0, , range] = param;
    const isOfHero = tables.skillBaseCnf.typeMap[id] === Kind.heroUpgrade && place === 0 && range === 0;
    return isOfHero && !stands(heroOfSkill(id), stage);
  };
  const group = tables.skillBaseCnf.playGroupBase[playType]?.[groupOf(kind)] ?? 0;
  const cards = (tables.skillCnf[group]?.param ?? []).map((id) => tables.skillCnf[id]);
  return cards.filter((card) => {
    const { id, playLimit, max, color } = card;
    const isOfUse = heroOfSkill(id) === 0 || (heroes.includes(heroOfSkill(id)) && !raisesNobody(card));
    const isLeft = max <= 0 || uses(id) < max;
    const isShown = color !== Rarest.color || chapter >= Rarest.chapter;
    return isOfUse && isLeft && isShown && (playLimit & (1 << playType)) !== 0;
  });
}

/** Different cards, the colour drawn first. What two heroes learn by the same name counts as one. */
export function drawOffer(situation: Situation, kind: number, random: () => number): number[] {
  const { cardOdds = {} } = situation.tables.skillBaseCnf;
  let left = candidates(situation, kind);
  const drawn: number[] = [];
  const count = kind === OfferKind.Roulette ? WheelSize : OfferSize;
  while (drawn.length < count && left.length > 0) {
    const colors = [...new Set(left.map(({ color = 0 }) => color))];
    const weight = (color: number) => cardOdds[color] ?? 1;
    let number = random() * colors.reduce((sum, color) => sum + weight(color), 0);
    const chosen = colors.find((color) => {
      number -= weight(color);
      return number < 0;
    });
    const cards = left.filter(({ color = 0 }) => color === chosen);
    const card = cards[Math.floor(random() * cards.length)];
    drawn.push(card.id);
    left = left.filter(({ id, name }) => id !== card.id && (!name || name !== card.name));
  }
  return drawn;
}
