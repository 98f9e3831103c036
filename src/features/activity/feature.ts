import { CFG } from "../../base";
import { IconName } from "../../shared/icons";
import { format } from "../../shared/text";
import type { Feature } from "../feature";
import { ActivityModel } from "./ActivityModel";
import { OperationalActModel } from "./OperationalActModel";
import { Reddot_OperationalAct } from "./Reddot_OperationalAct";

export default {
  models: { ActivityModel, OperationalActModel },
  redDots: { Reddot_OperationalAct },
  pictures: {
    ActADView: () =>
      Object.values(CFG.actDisplayConfig).map(({ BgName }) => format(IconName.BigTexture, BgName)),
  },
} satisfies Feature;
