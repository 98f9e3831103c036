export { MoneyDrawingView } from "./MoneyDrawingView";
