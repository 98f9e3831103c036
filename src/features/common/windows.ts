export { AttrLockView } from "./AttrLockView";
export { AwardsTipsViewMin } from "./AwardsTipsViewMin";
export { CommGetAwardsView } from "./CommGetAwardsView";
