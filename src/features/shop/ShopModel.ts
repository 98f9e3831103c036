import { GameModelBase, Singleton } from "../../base";

/** The shop, and what opens its chests. */
export class ShopModel extends GameModelBase {
  static get Ins(): ShopModel {
    return Singleton(ShopModel);
  }

  /** Keys to a hero chest. */
  GetBoxKeyCount(_id: number): number {
    return 0;
  }
}
