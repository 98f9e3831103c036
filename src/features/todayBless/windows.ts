export { TodayBlessView } from "./TodayBlessView";
