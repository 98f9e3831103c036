export { TalentView } from "./TalentView";
