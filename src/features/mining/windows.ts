export { MiningBattleView } from "./MiningBattleView";
export { MiningView } from "./MiningView";
