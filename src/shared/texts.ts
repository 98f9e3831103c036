import type client from "../../content/config/CLanguage";
import type tables from "../../content/tables/texts";

/** Names of the client's texts. */
export type ClientText = keyof typeof client;
/** Names of the texts that stand in the game tables. */
export type TableText = Exclude<keyof typeof tables.languageConfig, "pause" | "settle">;
