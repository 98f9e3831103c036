export { PlayerUpLevelView } from "./PlayerUpLevelView";
export { PowerChangeView } from "./PowerChangeView";
