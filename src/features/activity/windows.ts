export { OperationalActView } from "./OperationalActView";
