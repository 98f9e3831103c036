import { join } from "node:path";

/** The project's folder. */
export const root = join(import.meta.dirname, "..");

/** Where the game is served unless it is told otherwise. */
export const port = Number(process.env.PORT ?? 8090);
