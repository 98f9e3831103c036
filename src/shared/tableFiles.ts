import type { Tables } from "./tables";

/** What the page reads before its login. Every other table comes while the player signs in. */
export const loginTables: readonly string[] = [
  "effectConfig",
  "languageConfig",
  "soundsConfig",
] satisfies (keyof Tables)[];

/** Where the build writes the tables. */
export const tableFiles = { login: "resources/config/config.json", game: "resources/config/game.json" };

/** The file that the start reads names the one that holds the rest, if there is one. */
export type FirstTables = Partial<Tables> & { laterTables?: string };

/** All tables, for programs that have the files at hand. */
export function allTables(read: (address: string) => unknown): Tables {
  const { laterTables, ...first } = read(tableFiles.login) as FirstTables;
  return { ...first, ...(laterTables && (read(laterTables) as Tables)) } as Tables;
}
