import type { Feature } from "../feature";
import { CommGatePassModel } from "./CommGatePassModel";
import { Reddot_CommGatePass } from "./Reddot_CommGatePass";

export default { models: { CommGatePassModel }, redDots: { Reddot_CommGatePass } } satisfies Feature;
