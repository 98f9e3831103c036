import type { Feature } from "../feature";
import { GatePassModel } from "./GatePassModel";

export default { models: { GatePassModel } } satisfies Feature;
