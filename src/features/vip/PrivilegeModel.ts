import { GameModelBase, Singleton } from "../../base";

/** Privileges of the VIP level and of the bought cards. */
export class PrivilegeModel extends GameModelBase {
  static get Ins(): PrivilegeModel {
    return Singleton(PrivilegeModel);
  }

  /** Sum of the active privileges of a type. */
  GetActivatedPgWithType(_type: number): number {
    return 0;
  }
}
