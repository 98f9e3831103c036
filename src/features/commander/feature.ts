import type { Feature } from "../feature";
import { CommanderModel } from "./CommanderModel";

export default { models: { CommanderModel } } satisfies Feature;
