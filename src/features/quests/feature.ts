import type { Feature } from "../feature";
import { Reddot_Task } from "./Reddot_Task";
import { TaskModel } from "./TaskModel";

export default { models: { TaskModel }, redDots: { Reddot_Task } } satisfies Feature;
