export { MainLevelView } from "./level/MainLevelView";
export { MainView } from "./MainView";
export { MoneyView } from "./money/MoneyView";
