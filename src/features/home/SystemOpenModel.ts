import { GameModelBase, Singleton } from "../../base";

/** The systems that the server has opened for the player. */
export class SystemOpenModel extends GameModelBase {
  static get Ins(): SystemOpenModel {
    return Singleton(SystemOpenModel);
  }

  GetSystemOpenState(_id: number): boolean {
    return false;
  }
}
