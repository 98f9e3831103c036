export { ToyDetailView } from "./ToyDetailView";
export { ToySkillDetailView } from "./ToySkillDetailView";
export { ToySkillToyView } from "./ToySkillToyView";
export { ToyTabView } from "./ToyTabView";
export { ToyView } from "./ToyView";
