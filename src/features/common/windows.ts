export { AwardsTipsViewMin } from "./AwardsTipsViewMin";
export { CommGetAwardsView } from "./CommGetAwardsView";
