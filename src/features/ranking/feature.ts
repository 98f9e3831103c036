import type { Feature } from "../feature";
import { RankModel } from "./RankModel";

export default { models: { RankModel } } satisfies Feature;
