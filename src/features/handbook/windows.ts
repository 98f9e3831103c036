export { HandbookInfoView } from "./HandbookInfoView";
export { HandbookMainView } from "./HandbookMainView";
export { HbPointView } from "./HbPointView";
