/*
 * Registers the quest model as the feature's single model.
 */
import type { Feature } from "../feature";
import { TaskModel } from "./TaskModel";

export default { models: { TaskModel } } satisfies Feature;
