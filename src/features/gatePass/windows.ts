export { GatePassView } from "./GatePassView";
