import { Bot } from "../../src/battle/rules/Bot";
import { PlayType } from "../../src/shared/battle";
import { type Choice, type Content, figuresOf, makeGame } from "../../tools/play/games";

/** Heroes whose shots fly, turn, bounce and chain, and one battle of each mode. */
const choices: Choice[] = [
  { seed: 1, chapter: 4 },
  { seed: 2, chapter: 12, heroes: [2, 11, 15, 8] },
  { seed: 3, chapter: 20, heroes: [8, 13, 16, 18] },
  { seed: 4, chapter: 9, heroes: [5, 6, 4, 12], power: 2000 },
  { seed: 5, chapter: 2, mode: PlayType.SkyTower, power: 3000 },
  { seed: 6, chapter: 2, mode: PlayType.LostRelic, power: 3000 },
];

/** Runs in the page as in Node. */
export const playFights = (content: Content) =>
  choices.map((choice) => figuresOf(new Bot(makeGame(content, choice)).play().battle));
