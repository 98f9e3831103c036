import type { Feature } from "../feature";
import { MoneyDrawingModel } from "./MoneyDrawingModel";
import { Reddot_MoneyDrawing } from "./Reddot_MoneyDrawing";

export default { models: { MoneyDrawingModel }, redDots: { Reddot_MoneyDrawing } } satisfies Feature;
