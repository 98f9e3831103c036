import { CLanguage } from "../../base";
import { format } from "../../shared/text";

/** What a player without a name is called: in full, or in short with a `kind`. */
export const GetPalyerName = (id: number | string, kind = 0): string =>
  format(CLanguage.GetText(kind === 0 ? "c17" : "c21"), id);
