import type { Feature } from "../feature";
import { PrivilegeModel } from "./PrivilegeModel";

export default { models: { PrivilegeModel } } satisfies Feature;
