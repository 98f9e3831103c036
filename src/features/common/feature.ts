import type { Feature } from "../feature";
import { CommModel } from "./CommModel";

export default { models: { CommModel } } satisfies Feature;
