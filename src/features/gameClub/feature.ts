import type { Feature } from "../feature";
import { GameMomentModel } from "./GameMomentModel";
import { Reddot_GameMomentView } from "./Reddot_GameMomentView";

export default {
  models: { GameMomentModel },
  redDots: { Reddot_GameMomentView },
} satisfies Feature;
