import type { Feature } from "../feature";
import { HeroHallModel } from "./HeroHallModel";
import { Reddot_HeroHall } from "./Reddot_HeroHall";

export default { models: { HeroHallModel }, redDots: { Reddot_HeroHall } } satisfies Feature;
