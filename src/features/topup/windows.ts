export { InitialTopupView } from "./InitialTopupView";
export { NewTopupOperativeView } from "./NewTopupOperativeView";
export { NewTopupView } from "./NewTopupView";
