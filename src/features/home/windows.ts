export { ChapterBoxView } from "./chests/ChapterBoxView";
export { FightOverView } from "./FightOverView";
export { MainLevelView } from "./level/MainLevelView";
export { MainView } from "./MainView";
export { MoneyView } from "./money/MoneyView";
export { ResourcesAnimeView } from "./money/ResourcesAnimeView";
export { SystemOpenView } from "./SystemOpenView";
