export { NoticeView } from "./NoticeView";
