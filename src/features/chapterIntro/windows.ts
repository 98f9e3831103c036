export { ChapterIntroView } from "./ChapterIntroView";
