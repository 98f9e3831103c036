export { DailySignInView } from "./DailySignInView";
