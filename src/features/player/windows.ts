export { PlayerInformationChangeView } from "./PlayerInformationChangeView";
export { PlayerInfoView } from "./PlayerInfoView";
export { PlayerUpLevelView } from "./PlayerUpLevelView";
export { PowerChangeView } from "./PowerChangeView";
