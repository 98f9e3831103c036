export { BlessingWishView } from "./BlessingWishView";
export { LotteryShowView } from "./LotteryShowView";
export { LotteryView } from "./LotteryView";
export { ToyLotteryView } from "./ToyLotteryView";
export { ToySkillEffView } from "./ToySkillEffView";
