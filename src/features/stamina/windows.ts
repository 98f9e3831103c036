export { PhysicalSupplementView } from "./PhysicalSupplementView";
