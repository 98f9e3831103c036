import type { Feature } from "../feature";
import { HeroHallModel } from "./HeroHallModel";

export default { models: { HeroHallModel } } satisfies Feature;
