import { CfgMgr } from "../base";
import { page } from "../engine";
import { LoadFilmOpening } from "../features/film/filmAssets";
import { askForRestart } from "./restart";

let areLoaded = false;
let features: Promise<void> | null = null;
let windows: Promise<void> | null = null;

/** What signing in needs beside the login: the features, with their message codecs and tables. */
export function loadFeatures(): Promise<void> {
  features ??= Promise.all([import("./features"), CfgMgr.Ins.LoadLaterTables()]).then(
    ([{ startFeatures }]) => startFeatures(),
    (error) => {
      features = null;
      throw error;
    },
  );
  return features;
}

/**
 * The features and all window classes: they come while the player signs in, or while his first film plays. Why they did
 * not is written to the console, and so reported.
 */
export function loadWindows(): Promise<void> {
  const scripts = () => import("./windows");
  windows ??= Promise.all([LoadFilmOpening().then(scripts), loadFeatures()]).then(
    () => {
      areLoaded = true;
      page.global<() => void>("endPageHelp")?.();
    },
    (error) => {
      console.error(error);
      windows = null;
      throw error;
    },
  );
  return windows;
}

/** Goes on when all windows can be opened: at once, but for a player who is faster than the line. */
export function withWindows(goOn: () => void): void {
  if (areLoaded) goOn();
  else loadWindows().then(goOn, askForRestart);
}
