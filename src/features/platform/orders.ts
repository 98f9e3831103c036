import type { PlatformPlayerInfo } from "./PlatformPlayerInfo";

/** A payment, as the platform wants it. */
export interface PayInfo {
  playerInfo: PlatformPlayerInfo;
  /** Recharge id. */
  productId: string;
  productCount: string;
  productDes: string;
  productName: string;
  /** Comes back to the game server with the payment. */
  cpExt: string;
  /** In cents. */
  amount: string;
  cpOrderNo?: string;
}

/** An advert that the player wants to watch for its award. */
export interface AdInfo {
  cpOrderNo: string;
  playerInfo: PlatformPlayerInfo;
  /** The award's id. */
  adPosId: string;
}

/** Unique for each player: the time and some chance. */
export const generateOrderNumber = (): string => `${Date.now()}$${Math.random().toString(36).slice(2, 8)}`;
