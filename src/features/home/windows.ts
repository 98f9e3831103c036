export { MainView } from "./MainView";
