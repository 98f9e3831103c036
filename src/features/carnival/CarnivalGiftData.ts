import { CFG, Language } from "../../base";
import type { CarnivalGoodsRow } from "../../shared/tables/carnival";
import { GetPriceTxt, NumTOKMA } from "../common/MoneyHelp";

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

  get GetBtnTxt(): string {
    const { comsume, chargeId } = this.GetCons;
    if (comsume) return NumTOKMA(comsume.count);
    return chargeId ? GetPriceTxt(chargeId) : Language.GetStr("l130");
  }
}
