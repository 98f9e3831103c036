export { GateBoxAwardAndBuyView, GateBoxAwardView } from "./GateBoxAwardView";
export { GatePassBuyView } from "./GatePassBuyView";
export { GatePassDesView } from "./GatePassDesView";
export { GatePassView } from "./GatePassView";
