export { OpenAnimView } from "./OpenAnimView";
