import type { ClientText, TableText } from "../shared/texts";
import { CfgHelp } from "./CfgHelp";
import { CfgMgr } from "./CfgMgr";
import { StringEmpty } from "./Func";

/** Texts of the client, "c" and a number. */
export class CLanguage {
  /** Empty without such a text. */
  static GetText(key: ClientText): string {
    return CfgHelp.GetCLanguageConfig(key) ?? StringEmpty;
  }
}

/** Texts of the game tables, "l" and a number. */
export class Language {
  /** Empty without such a text. */
  static GetStr(key: TableText): string {
    return CfgMgr.Ins.GetConfig("languageConfig")?.[key] ?? StringEmpty;
  }
}
