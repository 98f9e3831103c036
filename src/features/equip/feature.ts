import type { Feature } from "../feature";
import { EquipModel } from "./EquipModel";

export default { models: { EquipModel } } satisfies Feature;
