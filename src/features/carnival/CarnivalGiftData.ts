import { CFG } from "../../base";
import type { CarnivalGoodsRow } from "../../shared/tables/carnival";

/** A basket of goods. */
export class CarnivalGiftData {
  buyTimes = 0;

  constructor(readonly id: number) {}

  get GetCons(): CarnivalGoodsRow {
    return CFG.carnivalGoodsConfig[this.id];
  }

  get GetIsBuyOver(): boolean {
    return this.buyTimes >= this.GetCons.buyCount;
  }
}
