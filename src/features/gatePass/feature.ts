import type { Feature } from "../feature";
import { GatePassModel } from "./GatePassModel";
import { Reddot_GatePass } from "./Reddot_GatePass";

export default { models: { GatePassModel }, redDots: { Reddot_GatePass } } satisfies Feature;
