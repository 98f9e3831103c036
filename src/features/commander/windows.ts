export { CommanderMainView } from "./CommanderMainView";
export { CommanderView } from "./CommanderView";
export { CommUpStarView } from "./CommUpStarView";
export { CommUpSuccessView } from "./CommUpSuccessView";
export { ToySkillCommView } from "./loadout/ToySkillCommView";
export { ToySkillTipView } from "./loadout/ToySkillTipView";
