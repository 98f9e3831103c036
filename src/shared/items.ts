/** Where an item of the player lies. */
export enum BagType {
  /** What the bag window shows. */
  Bag = 1,
  /** Spare equipment, and the common materials that stand in for it. */
  Equip = 2,
  /** Worn equipment. */
  CommanderEquip = 10,
}

export enum ItemPropType {
  ipEquipLevel = 1,
  ipEquipQuality = 2,
}

/** `type` of items. Material number n serves for the piece number n + 6. */
export enum ItemType {
  CommWeaponMat = 1,
  CommMagicStoneMat = 6,
  Weapon = 7,
  MagicStone = 12,
  /** The player picks one of its contents. */
  SelGift = 24,
  /** So many of them become one thing. */
  ComMat = 25,
}

/** Pieces and their materials have a level and a quality of their own, so each is counted by itself. */
export const isOfEquipment = (itemType: number) =>
  itemType >= ItemType.CommWeaponMat && itemType <= ItemType.MagicStone;

/** In the column `use` of an item: its details offer to use it. */
export const UseButton = 1;

/** Talents cost it. */
export const SeedBook = 40201;

/** Items that buy draws. */
export const summonKeys: readonly number[] = [10002, 10003];

/** One of this item pays one yuan. */
export const VoucherId = 990000;
