export { HallHeroUnloadView } from "./HallHeroUnloadView";
export { HeroHallRefCheckView } from "./HeroHallRefCheckView";
export { HeroHallView } from "./HeroHallView";
export { HeroSelView } from "./HeroSelView";
