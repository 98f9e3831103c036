import { TimeUtil } from "../../base";
import { CondType } from "../../shared/conditions";
import type { Feature } from "../feature";

export default {
  conditions: {
    [CondType.OpenServerDay]: (day) => (TimeUtil.GetOpenServerDay() ?? 0) >= day,
    [CondType.CreateDay]: (day) => (TimeUtil.GetCreateDay() ?? 0) >= day,
  },
} satisfies Feature;
