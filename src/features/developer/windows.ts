export { GmWin } from "./GmWin";
