export { BagView } from "./BagView";
export { ComMatUseView } from "./ComMatUseView";
export { CommItemTipsView } from "./CommItemTipsView";
export { GiftSelView } from "./GiftSelView";
