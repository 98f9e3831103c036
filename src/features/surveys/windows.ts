export { QuestionnaireView } from "./QuestionnaireView";
