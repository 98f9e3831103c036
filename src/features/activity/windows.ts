export { ActADView } from "./ActADView";
export { OperationalActView } from "./OperationalActView";
