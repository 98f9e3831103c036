// The steps of the guides come with the window that shows them.
import "./GuideFactory";

export { GuideView } from "./GuideView";
