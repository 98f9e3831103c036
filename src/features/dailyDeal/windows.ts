export { DailyDealView } from "./DailyDealView";
