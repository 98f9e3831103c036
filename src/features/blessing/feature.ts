import type { Feature } from "../feature";
import { TodayBlessModel } from "./TodayBlessModel";

export default { models: { TodayBlessModel } } satisfies Feature;
