export { HangView } from "./HangView";
export { MiningFastGetView } from "./MiningFastGetView";
