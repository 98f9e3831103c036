export { BuyBoxView } from "./BuyBoxView";
