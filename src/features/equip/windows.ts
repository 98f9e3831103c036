export { EquipMainView } from "./EquipMainView";
