import type { Feature } from "../feature";
import { GiftExchangeModel } from "./GiftExchangeModel";
import { MailModel } from "./MailModel";
import { Reddot_MailAndSelView } from "./Reddot_MailAndSelView";

export default {
  models: { MailModel, GiftExchangeModel },
  redDots: { Reddot_MailAndSelView },
} satisfies Feature;
