import { GameModelBase, Singleton } from "../../base";

/** The player's toys. */
export class ToyModel extends GameModelBase {
  static get Ins(): ToyModel {
    return Singleton(ToyModel);
  }

  /** Fragments of a toy. */
  GetFrag(_id: number): number {
    return 0;
  }
}
