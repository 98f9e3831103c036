import type { Feature } from "../feature";
import { CarnivalModel } from "./CarnivalModel";
import { Reddot_CarnivalView } from "./Reddot_CarnivalView";

export default { models: { CarnivalModel }, redDots: { Reddot_CarnivalView } } satisfies Feature;
