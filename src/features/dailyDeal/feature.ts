import type { Feature } from "../feature";
import { DailyDealModel } from "./DailyDealModel";

export default { models: { DailyDealModel } } satisfies Feature;
