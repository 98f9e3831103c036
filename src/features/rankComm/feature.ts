import type { Feature } from "../feature";
import { RankCommModel } from "./RankCommModel";

export default { models: { RankCommModel } } satisfies Feature;
