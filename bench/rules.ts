import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { Bot } from "../src/battle/rules/Bot";
import { allTables } from "../src/shared/tableFiles";
import { asked, type Content, makeGame } from "../tools/play/games";
import { root } from "../tools/project";

/** As the last build wrote it. */
function file(address: string): unknown {
  const path = join(root, "generated", address);
  return existsSync(path) ? JSON.parse(readFileSync(path, "utf8")) : null;
}

/** Of the last build; each file is read once. */
export function builtContent(): Content {
  const files = new Map<string, unknown>();
  const once = (address: string) => {
    if (!files.has(address)) files.set(address, file(address));
    return files.get(address);
  };
  const { num } = once("resources/config/modnar.json") as Content;
  return { tables: allTables(once), num, file: once } as Content;
}

/** Milliseconds that a chapter of eight days takes without a page. */
export function measureChapter(content = builtContent()): number {
  const chapter = 9;
  const games = Array.from({ length: 20 }, (_, seed) => {
    const start = performance.now();
    const { battle } = new Bot(makeGame(content, { seed, chapter, power: 3 * asked(chapter) })).play();
    return { time: performance.now() - start, day: battle.data.day };
  });
  const whole = games.filter(({ day }) => day === 8).map(({ time }) => time);
  return whole.sort((a, b) => a - b)[whole.length >> 1];
}
