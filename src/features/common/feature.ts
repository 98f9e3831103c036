import type { Feature } from "../feature";
import { AwardsModel } from "./AwardsModel";
import { CommModel } from "./CommModel";

export default { models: { CommModel, AwardsModel } } satisfies Feature;
