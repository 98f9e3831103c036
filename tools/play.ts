// "npm run play -- --chapter 5 --power 3050 --games 200": lets a bot play, and prints a line for each figure.
import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { parseArgs } from "node:util";
import { dealBoard } from "../server/features/battle/board";
import { Bot, type Game } from "../src/battle/rules/Bot";
import { StartSkills } from "../src/battle/rules/loadout";
import { FightState, ID, type PlayType } from "../src/shared/battle";
import type { Tables } from "../src/shared/tables";
import { makeContent, root } from "./make";

const { values } = parseArgs({
  options: {
    chapter: { type: "string", default: "1" },
    /** 0 main line, 1 golden temple, 2 floating tower, 3 lost relic. */
    mode: { type: "string", default: "0" },
    /** Of each hero. */
    power: { type: "string", default: "1000" },
    heroes: { type: "string", default: "1,8,4,10" },
    games: { type: "string", default: "100" },
    seed: { type: "string", default: "1" },
    /** Milliseconds of a frame in fights, and before each move and choice. */
    frame: { type: "string", default: "16" },
    think: { type: "string", default: "1500" },
    /** Uses the content as it lies there. */
    asis: { type: "boolean", default: false },
  },
});

if (!values.asis) await makeContent(true);
const files = new Map<string, unknown>();
function file(address: string): unknown {
  const path = join(root, "generated", address);
  if (!files.has(address))
    files.set(address, existsSync(path) ? JSON.parse(readFileSync(path, "utf8")) : null);
  return files.get(address);
}
const tables = file("resources/config/config.json") as Tables;
const { num } = file("resources/config/modnar.json") as { num: number[] };

/** A small generator: the same seed plays the same game. */
function chance(seed: number): () => number {
  let state = (seed * 7919 + 1) % 2147483647;
  return () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
}

const heroes = values.heroes.split(",").map(Number);
const playType = Number(values.mode) as PlayType;
const power = Number(values.power);

function makeGame(seed: number): Game {
  const random = chance(seed);
  const attr = tables.skillCnf[tables.skillBaseCnf.globalAttr + playType]!.param!;
  const mix = { columns: attr[ID.Column]!, rows: attr[ID.Row]!, heroes, coins: 0.2, random };
  const deal = () => dealBoard({ ...mix, stage: 1 });
  return {
    ...{ tables, num, file, random, deal, frame: Number(values.frame), think: Number(values.think) },
    start: {
      data: {
        uid: 1,
        chapter: Number(values.chapter),
        playType,
        state: FightState.Reset,
        randomIndex: (seed * 7919) % num.length,
      },
      heroMap: deal(),
      globalAttr: [...attr],
      sysAttr: [],
      hero: heroes.map((id) => ({ id, power, level: 1 })),
      actionExtra: {
        mixSkill: [],
        toySkill: [],
        toyPower: 0,
        display: {},
        refEquip: {},
        initSkill: new StartSkills(tables),
      },
      record: 0,
      factor: 10000,
      bless: [],
    },
  };
}

const count = Number(values.games);
const bots: Bot[] = [];
const started = performance.now();
for (let seed = Number(values.seed); bots.length < count; seed++) bots.push(new Bot(makeGame(seed)).play());
const spent = performance.now() - started;

const sum = (of: (bot: Bot) => number, list = bots) => list.reduce((total, bot) => total + of(bot), 0);
const mean = (of: (bot: Bot) => number, list = bots) => (list.length > 0 ? sum(of, list) / list.length : 0);
const tally = (of: (bot: Bot) => readonly number[]) => {
  const counts = new Map<number, number>();
  for (const bot of bots) for (const id of of(bot)) counts.set(id, (counts.get(id) ?? 0) + 1);
  return [...counts].sort(([, a], [, b]) => b - a);
};
const percent = (share: number) => `${(100 * share).toFixed(1)} %`;
const say = (name: string, text: string | number) => console.log(`${name}: ${text}`);

const won = bots.filter((bot) => bot.won);
say("games", `${count} of chapter ${values.chapter}, power ${power}, ${(spent / count).toFixed(0)} ms each`);
say("won", percent(won.length / count));
say("wall left", mean(({ battle }) => battle.attr.HP, won).toFixed(0));
say("day reached", mean(({ battle }) => battle.data.day).toFixed(1));
say(
  "a fight",
  `${(sum(({ fights }) => fights.reduce((a, b) => a + b, 0)) / sum(({ fights }) => fights.length) / 1000).toFixed(0)} s`,
);
say("a day", `${(sum(({ time }) => time) / sum(({ fights }) => fights.length) / 1000).toFixed(0)} s`);
say("a game", `${(mean(({ time }) => time) / 60000).toFixed(1)} min`);
const damage = heroes.map((id) => sum(({ battle }) => battle.HeroDamage[id] ?? 0));
const total = damage.reduce((a, b) => a + b, 0);
say(
  "damage",
  heroes.map((id, i) => `${tables.heroConfig[id]!.name} ${percent(damage[i]! / total)}`).join(", "),
);
say("cards a game", mean(({ cards }) => cards.length).toFixed(1));
const names = tally(({ cards }) => cards).slice(0, 12);
say("most taken", names.map(([id, times]) => `${tables.skillCnf[id]?.name ?? id} ${times}`).join(", "));
