export { SelectServerWin2 } from "./SelectServerWin2";
