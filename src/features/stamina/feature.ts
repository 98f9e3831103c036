import type { Feature } from "../feature";
import { PhysicalSupplementModel } from "./PhysicalSupplementModel";

export default { models: { PhysicalSupplementModel } } satisfies Feature;
