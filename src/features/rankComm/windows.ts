export { RankCommView } from "./RankCommView";
