import type { Feature } from "../feature";
import { QuestionnaireModel } from "./QuestionnaireModel";

export default { models: { QuestionnaireModel } } satisfies Feature;
