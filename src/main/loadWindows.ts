import { CfgMgr } from "../base";
import { page } from "../engine";
import { askForRestart } from "./restart";

let areLoaded = false;
let loading: Promise<void> | null = null;

/** The window classes and tables that the login does not need: they come while the player signs in. */
export function loadWindows(): Promise<void> {
  loading ??= Promise.all([import("./windows"), CfgMgr.Ins.LoadLaterTables()]).then(
    () => {
      areLoaded = true;
      page.global<() => void>("onScriptsLoaded")?.();
    },
    (error) => {
      loading = null;
      throw error;
    },
  );
  return loading;
}

/** Goes on when all windows can be opened: at once, but for a player who is faster than the line. */
export function withWindows(goOn: () => void): void {
  if (areLoaded) goOn();
  else loadWindows().then(goOn, askForRestart);
}
