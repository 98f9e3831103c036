export { RankingView } from "./RankingView";
