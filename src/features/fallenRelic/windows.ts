export { FallenRelicAidBlessView } from "./FallenRelicAidBlessView";
export { FallenRelicFightView } from "./FallenRelicFightView";
export { FallenRelicMainView } from "./FallenRelicMainView";
export { FallenRelicRankAwardView } from "./FallenRelicRankAwardView";
