import { GameModelBase, Singleton } from "../../base";

/** The items of the bag. */
export class BagModel extends GameModelBase {
  static get Ins(): BagModel {
    return Singleton(BagModel);
  }

  /** Series ids of the item's stacks; nothing without any. */
  GetItemIdData(_itemId: number): string[] | undefined {
    return undefined;
  }

  /** How many the player has of an item, in all stacks. */
  GetItemIdDataCount(_itemId: number): number {
    return 0;
  }
}
