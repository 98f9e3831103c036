export { GameMomentView } from "./GameMomentView";
