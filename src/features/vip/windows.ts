export { HeroUpCardMainView } from "./HeroUpCardMainView";
export { VipTabView } from "./VipTabView";
export { VipView } from "./VipView";
