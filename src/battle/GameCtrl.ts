import { PlayType } from "../shared/battle";

/** The controller of the running battle. */
export class GameCtrl {
  /** The battle just played stays readable. */
  static Data = { playType: PlayType.Mainline };
}
