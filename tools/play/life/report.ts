import { writeFileSync } from "node:fs";
import { join } from "node:path";
import type { Player, PlayerState } from "../../../server/player";
import type { Content } from "../games";
import { type Day, live } from "./days";

const list = (counts: Record<string, number>) =>
  Object.entries(counts)
    .map(([name, count]) => `${name} ${count}`)
    .join(", ");

const columns: readonly [title: string, width: number, text: (day: Day) => string | number][] = [
  ["day", 3, ({ day }) => day],
  ["chapter", 7, ({ chapter }) => chapter],
  ["level", 5, ({ level }) => level],
  ["power", 6, ({ power }) => power],
  ["heroes", 6, ({ heroLevel }) => heroLevel],
  ["won", 5, ({ battles: [won, lost] }) => `${won}:${lost}`],
  ["floors", 6, ({ floors }) => floors.join("/")],
  ["diamonds", 8, ({ diamonds }) => diamonds],
  ["gold", 7, ({ gold }) => gold],
  ["waited", 6, ({ waited }) => Object.values(waited).reduce((sum, count) => sum + count, 0)],
  ["doors", 0, ({ doors, stuck }) => [...doors, ...stuck.map((what) => `STUCK: ${what}`)].join(", ")],
];

/** Days after which the player is kept for `--player`, and what of him makes strong. */
const kept = [7, 30];
const strengths: readonly (keyof PlayerState)[] = [
  ...(["account", "actorId", "name", "created", "day", "level", "chapter", "chapterDays"] as const),
  ...(["heroes", "lineUp", "spring", "bags", "systems", "talents", "toys", "avatars"] as const),
  ...(["commanders", "deployedCommander", "battleSkills", "skillSlots"] as const),
];

function keep({ state }: Player, day: number, folder: string): void {
  const part = Object.fromEntries(strengths.map((name) => [name, state[name]]));
  writeFileSync(join(folder, `day${day}.json`), `${JSON.stringify(part, null, 2)}\n`);
}

/** Prints a line for each day; `folder` gets the player as he is after some of them. */
export async function tellDays(content: Content, days: number, seed: number, folder?: string): Promise<void> {
  console.log(columns.map(([title, width]) => title.padStart(width)).join("  "));
  const waited: Record<string, number> = {};
  await live(content, days, seed, (day, player) => {
    console.log(columns.map(([, width, text]) => String(text(day)).padStart(width)).join("  "));
    for (const [name, count] of Object.entries(day.waited)) waited[name] = (waited[name] ?? 0) + count;
    if (folder && kept.includes(day.day)) keep(player, day.day, folder);
  });
  console.log(`What waited in all: ${list(waited)}`);
}
