import type { Feature } from "../feature";
import { ActivityModel } from "./ActivityModel";
import { OperationalActModel } from "./OperationalActModel";

export default { models: { ActivityModel, OperationalActModel } } satisfies Feature;
