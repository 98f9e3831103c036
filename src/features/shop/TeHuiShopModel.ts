import { GameModelBase, Singleton } from "../../base";

/** Special offers. */
export class TeHuiShopModel extends GameModelBase {
  static get Ins(): TeHuiShopModel {
    return Singleton(TeHuiShopModel);
  }

  /** The player owns the pack that replaces all adverts. */
  CheckFreeADBuy(): boolean {
    return false;
  }
}
