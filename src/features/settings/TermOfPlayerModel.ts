import { GameModelBase, Singleton } from "../../base";

/** The terms ask nothing of the game. */
export class TermOfPlayerModel extends GameModelBase {
  static get Ins(): TermOfPlayerModel {
    return Singleton(TermOfPlayerModel);
  }
}
