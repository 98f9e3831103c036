import type { AwardRecord } from "../../shared/tables";
import type { BuyType } from "./BuyData";

/** The purchase dialog's question whether diamonds shall stand in for missing summon keys. */
export interface LotteryCheckData {
  buyType: BuyType.LotteryCheck;
  title?: string;
  /** Draws asked for. */
  times: number;
  /** Diamonds that stand in, and those that the player has. */
  useAward: AwardRecord;
  haveAward: AwardRecord;
  /** Keys that are missing, and those that the player has. */
  useAwardKey: AwardRecord;
  haveAwardKey: AwardRecord;
  clickFun(): void;
  clickCancelFun(): void;
}
