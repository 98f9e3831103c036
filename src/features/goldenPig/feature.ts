import type { Feature } from "../feature";
import { GoldenPigModel } from "./GoldenPigModel";
import { RedDot_GoldenPigView } from "./RedDot_GoldenPigView";

export default { models: { GoldenPigModel }, redDots: { RedDot_GoldenPigView } } satisfies Feature;
