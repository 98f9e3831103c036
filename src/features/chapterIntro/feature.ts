import type { Feature } from "../feature";
import { ChapterIntroModel } from "./ChapterIntroModel";

export default { models: { ChapterIntroModel } } satisfies Feature;
