export { EquipCompAnimView } from "./EquipCompAnimView";
export { EquipCompView } from "./EquipCompView";
export { EquipDemotionView } from "./EquipDemotionView";
export { EquipInfoView } from "./EquipInfoView";
export { EquipMainView } from "./EquipMainView";
export { EquipSuccessView } from "./EquipSuccessView";
export { OneCompAnimView } from "./OneCompAnimView";
