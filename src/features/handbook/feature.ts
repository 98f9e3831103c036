import type { Feature } from "../feature";
import { HandbookModel } from "./HandbookModel";
import { Reddot_HandBook } from "./Reddot_HandBook";

export default { models: { HandbookModel }, redDots: { Reddot_HandBook } } satisfies Feature;
