import { join } from "node:path";
import type { Audience } from "./page";

/** The project's folder. */
export const root = join(import.meta.dirname, "..");

/** Where a page is built. Each audience has a place of its own: the players' page may be served meanwhile. */
export const pageFolder = (audience: Audience): string =>
  join(root, audience === "players" ? "dist" : `dist.${audience}`);

/** Where the game is served unless it is told otherwise. */
export const port = Number(process.env.PORT ?? 8090);
