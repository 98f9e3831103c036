export { CommGatePassView } from "./CommGatePassView";
