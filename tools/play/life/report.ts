import { writeFileSync } from "node:fs";
import { join } from "node:path";
import type { Player, PlayerState } from "../../../server/player";
import type { Content } from "../games";
import { type Day, type Fought, type Habits, live } from "./days";

/** Windows of the weeks that have a theme; rankings are there before. */
const Hub = "OperationalActView";

const list = (counts: Record<string, number>) =>
  Object.entries(counts)
    .map(([name, count]) => `${name} ${count}`)
    .join(", ");

const score = (battles: readonly Fought[]) => {
  const won = battles.filter(({ isWon }) => isWon).length;
  return `${won}:${battles.length - won}`;
};
const fights = (days: readonly Day[]) =>
  days.flatMap(({ battles }) => battles.filter(({ isMainline }) => isMainline));
const share = (part: number, all: number) => `${((100 * part) / (all || 1)).toFixed(0)} %`;

const news = ({ doors, guests, events }: Day) => [...doors, ...guests, ...events.map(({ name }) => name)];

const columns: readonly [title: string, width: number, text: (day: Day) => string | number][] = [
  ["day", 3, ({ day }) => day],
  ["chapter", 7, ({ chapter }) => chapter],
  ["level", 5, ({ level }) => level],
  ["power", 6, ({ power }) => power],
  ["heroes", 6, ({ heroLevel }) => heroLevel],
  ["won", 5, (day) => score(fights([day]))],
  ["boss", 4, (day) => fights([day]).filter(({ isWon, isBoss }) => !isWon && isBoss).length || ""],
  ["floors", 6, ({ floors }) => floors.join("/")],
  ["diamonds", 8, ({ diamonds }) => diamonds],
  ["gold", 7, ({ gold }) => gold],
  ["waited", 6, ({ waited }) => Object.values(waited).reduce((sum, count) => sum + count, 0)],
  ["new", 0, (day) => [...news(day), ...day.stuck.map((what) => `STUCK: ${what}`)].join(", ")],
];

/** Days after which the player is kept for `--player`, and what of him makes strong. */
const kept = [7, 30];
const strengths: readonly (keyof PlayerState)[] = [
  "account",
  "actorId",
  "name",
  "created",
  "day",
  "level",
  "chapter",
  "chapterDays",
  "heroes",
  "lineUp",
  "spring",
  "bags",
  "systems",
  "talents",
  "toys",
  "avatars",
  "commanders",
  "deployedCommander",
  "battleSkills",
  "skillSlots",
];

function keep({ state }: Player, day: number, folder: string): void {
  const part = Object.fromEntries(strengths.map((name) => [name, state[name]]));
  writeFileSync(join(folder, `day${day}.json`), `${JSON.stringify(part, null, 2)}\n`);
}

/** What decides whether somebody stays: how often in a row he fails, at whom, and whether a day brings nothing new. */
function tellWay(days: readonly Day[]): void {
  const battles = fights(days);
  const lost = battles.filter(({ isWon }) => !isWon);
  const rows = battles
    .map(({ isWon }) => (isWon ? " " : "x"))
    .join("")
    .split(" ");
  const longest = Math.max(...rows.map(({ length }) => length));
  console.log(`Defeats: ${lost.length} of ${battles.length}, ${longest} in a row`);
  console.log(`Lost to a boss: ${share(lost.filter(({ isBoss }) => isBoss).length, lost.length)}`);
  const first = days.find(({ events }) => events.some(({ door }) => door.startsWith(Hub)));
  console.log(`First event: day ${first?.day ?? "never"}`);
  const same = days.filter(
    (day, index) => news(day).length === 0 && day.chapter === days[index - 1]?.chapter,
  );
  console.log(`Days without anything new: ${same.map(({ day }) => day).join(", ") || "none"}`);
}

/** Prints a line for each day; `folder` gets the player as he is after some of them. */
export async function tellDays(
  content: Content,
  days: number,
  seed: number,
  habits: Habits,
  folder?: string,
): Promise<void> {
  console.log(columns.map(([title, width]) => title.padStart(width)).join("  "));
  const waited: Record<string, number> = {};
  const all = await live(content, days, seed, habits, (day, player) => {
    console.log(columns.map(([, width, text]) => String(text(day)).padStart(width)).join("  "));
    for (const [name, count] of Object.entries(day.waited)) waited[name] = (waited[name] ?? 0) + count;
    if (folder && kept.includes(day.day)) keep(player, day.day, folder);
  });
  tellWay(all);
  console.log(`What waited in all: ${list(waited)}`);
}
