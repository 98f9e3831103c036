import type { Condition, Rows } from "./index";

declare module "./index" {
  interface Tables {
    /** Events that the server opens and closes, by activity id. */
    actOpenConfig: Rows<ActOpenRow>;
    /** What their pages look like. */
    actBottomConfig: Rows<ActBottomRow>;
  }
}

export interface ActOpenRow {
  openId: number;
  actType: number;
  /** Names its tab and its page in the hub. */
  name: string;
  /** Menu that leads to it; each hub is one. */
  enterSysName?: string;
  /** Its window inside the hub, and its place among the tabs. */
  viewName?: string;
  order?: number;
  /** Picture on its tab, in place of the name. */
  icon?: string;
  /** Where the hub's button leads. */
  jump?: number;
  openCond?: Condition[];
  /** Seconds. */
  duration: number;
}

export interface ActBottomRow {
  /** The hub's picture, a file of "BigTexture". */
  backImg?: string;
  /** Picture of the help button, and id of the help text. */
  ruleText?: [image: string, id: string];
  /** 1: the hub tells how long it goes on. */
  showTime?: number;
}
