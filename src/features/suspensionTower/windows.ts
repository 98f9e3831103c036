export { SuspensionTowerLineUpView } from "./SuspensionTowerLineUpView";
export { SuspensionTowerView } from "./SuspensionTowerView";
