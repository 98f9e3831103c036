// "npm run play -- --chapter 5 --power 3050 --games 200": lets a bot play, and prints a line for each figure.
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { parseArgs } from "node:util";
import { heroPower } from "../../server/features/heroes";
import { Bot } from "../../src/battle/rules/Bot";
import { PlayType } from "../../src/shared/battle";
import type { SeededNumbers } from "../../src/shared/seededNumbers";
import { starters } from "../../src/shared/starters";
import { allTables } from "../../src/shared/tableFiles";
import { heroOfSkill } from "../../src/shared/tables/skills";
import { makeContent } from "../make";
import { root } from "../project";
import { asked, type Content, makeGame } from "./games";
import { tellDays } from "./life/report";
import { loadPlayer, strengthOf } from "./player";

const { values } = parseArgs({
  options: {
    chapter: { type: "string", default: "1" },
    /** 0 main line, 1 golden temple, 2 floating tower, 3 lost relic. */
    mode: { type: "string", default: "0" },
    /** Of each hero; what the chapter or floor asks for when left out. */
    power: { type: "string" },
    /** The first of each quality when left out: four, or twelve in the floating tower. */
    heroes: { type: "string" },
    games: { type: "string", default: "100" },
    seed: { type: "string", default: "1" },
    /** Milliseconds of a frame in fights, and before each move and choice. */
    frame: { type: "string", default: "16" },
    think: { type: "string", default: "1500" },
    /** Always takes the longest run. */
    careful: { type: "boolean", default: false },
    /** Knows neither slanted swaps nor the hint. */
    straight: { type: "boolean", default: false },
    /** A file of the server: what this player does to bugs that never fall, and what adds to it. */
    player: { type: "string" },
    /** A player who pays nothing lives so many days in the garden. */
    days: { type: "string" },
    /** For chapters on each of them: a battle that has begun is played to its end, free tries of the modes come on top. */
    minutes: { type: "string", default: "25" },
    /** A folder that keeps him as he is after a week and a month, for `--player`. */
    keep: { type: "string" },
    /** Takes the content as the last build left it. */
    asis: { type: "boolean", default: false },
  },
});

if (!values.asis) await makeContent(true);
const read = (address: string) => JSON.parse(readFileSync(join(root, "generated", address), "utf8"));
const tables = allTables(read);
const { num }: SeededNumbers = read("resources/config/modnar.json");
const content: Content = { tables, num };

const { careful, straight } = values;
const percent = (share: number) => `${(100 * share).toFixed(1)} %`;
const say = (name: string, text: string | number) => console.log(`${name}: ${text}`);

if (values.player) {
  const player = loadPlayer(content, values.player);
  const { damage, shares } = strengthOf(content, player, Number(values.games));
  say("power of the line-up", player.state.lineUp.map((id) => heroPower(player, id)).join(", "));
  say("damage", Math.round(damage));
  for (const { name, bonuses, all } of shares)
    say(`  by ${name}`, `${percent(bonuses)}, with skills ${percent(all)}`);
  process.exit();
}

if (values.days) {
  const habits = { minutes: Number(values.minutes), careful, straight };
  await tellDays(content, Number(values.days), Number(values.seed), habits, values.keep);
  process.exit();
}

const chapter = Number(values.chapter);
const mode = Number(values.mode);
const isTower = mode === PlayType.SuspensionTower;
const twelve = Object.values(tables.heroConfig)
  .sort((a, b) => a.quality - b.quality)
  .slice(0, tables.impendingTowerGlobalConfig.limitHeroCount)
  .map(({ id }) => id);
const heroes = values.heroes?.split(",").map(Number) ?? (isTower ? twelve : starters);
const fair = isTower
  ? Math.round(tables.impendingTowerconfig[chapter].power / twelve.length)
  : asked(chapter);
const power = values.power ? Number(values.power) : fair;
const choice = {
  chapter,
  heroes,
  power,
  mode,
  frame: Number(values.frame),
  think: Number(values.think),
  careful,
  straight,
};
const count = Number(values.games);
const first = Number(values.seed);
const started = performance.now();
const bots = Array.from({ length: count }, (_, index) =>
  new Bot(makeGame(content, { ...choice, seed: first + index })).play(),
);
const spent = performance.now() - started;

const sum = (of: (bot: Bot) => number, list = bots) => list.reduce((total, bot) => total + of(bot), 0);
const mean = (of: (bot: Bot) => number, list = bots) => sum(of, list) / (list.length || 1);
const seconds = (time: number) => `${(time / 1000).toFixed(0)} s`;

const won = bots.filter((bot) => bot.won);
const fights = bots.flatMap((bot) => bot.fights);
const fought = fights.reduce((total, time) => total + time, 0);
say("games", `${count} of chapter ${chapter}, power ${power}, ${(spent / count).toFixed(0)} ms each`);
say("won", percent(won.length / count));
say("wall left", mean(({ battle }) => battle.attr.HP, won).toFixed(0));
say("day reached", mean(({ battle }) => battle.data.day).toFixed(1));
say("a fight", seconds(fought / fights.length));
say("a day", seconds(sum(({ time }) => time) / fights.length));
say("a game", `${(mean(({ time }) => time) / 60000).toFixed(1)} min`);

/** Moves on which no swap merged anything. */
const dry = Array.from({ length: Math.max(...bots.map(({ battle }) => battle.data.day)) }, (_, index) => {
  const of = (what: "moves" | "dry") => sum(({ days }) => days[index + 1]?.[what] ?? 0);
  return percent(of("dry") / (of("moves") || 1));
});
say("nothing to merge, by day", dry.join(", "));

const nameOf = (id: number) => tables.heroConfig[id]?.name ?? "全局";
const damage = heroes.map((id) => sum(({ battle }) => battle.HeroDamage[id] ?? 0));
const total = damage.reduce((a, b) => a + b, 0);
say("damage", heroes.map((id, index) => `${nameOf(id)} ${percent(damage[index] / total)}`).join(", "));

const cards = new Map<number, number>();
for (const id of bots.flatMap((bot) => bot.cards)) cards.set(id, (cards.get(id) ?? 0) + 1);
const taken = [...cards].sort(([, a], [, b]) => b - a).slice(0, 12);
const cardName = (id: number) => `${nameOf(heroOfSkill(id))} ${tables.skillCnf[id]?.name}`;
say("cards a game", mean((bot) => bot.cards.length).toFixed(1));
say("most taken", taken.map(([id, times]) => `${cardName(id)} ${times}`).join(", "));
