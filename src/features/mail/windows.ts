export { GiftExchangeView } from "./GiftExchangeView";
export { MailAndSelView } from "./MailAndSelView";
export { MailDetailView } from "./MailDetailView";
export { MailView } from "./MailView";
