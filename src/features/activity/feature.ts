import type { Feature } from "../feature";
import { ActivityModel } from "./ActivityModel";
import { OperationalActModel } from "./OperationalActModel";
import { Reddot_OperationalAct } from "./Reddot_OperationalAct";

export default {
  models: { ActivityModel, OperationalActModel },
  redDots: { Reddot_OperationalAct },
} satisfies Feature;
