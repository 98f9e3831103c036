import { PlayType } from "../../../shared/battle";
import type { Battle } from "../types";
import type { PlayTypeBase } from "./PlayTypeBase";
import { PlayTypeLostRelic } from "./PlayTypeLostRelic";
import { PlayTypeMainline } from "./PlayTypeMainline";
import { PlayTypeSkyTower } from "./PlayTypeSkyTower";
import { PlayTypeSuspensionTower } from "./PlayTypeSuspensionTower";

export const PlayTypeClass: Record<PlayType, new (battle: Battle) => PlayTypeBase> = {
  [PlayType.Mainline]: PlayTypeMainline,
  [PlayType.SkyTower]: PlayTypeSkyTower,
  [PlayType.SuspensionTower]: PlayTypeSuspensionTower,
  [PlayType.LostRelic]: PlayTypeLostRelic,
};
