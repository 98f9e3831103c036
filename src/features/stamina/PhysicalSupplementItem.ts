import { Language } from "../../base";
import { UiButton, type UiComponent, UiLoader, UiText } from "../../engine";
import { MoneyType } from "../../shared/money";
import type { AwardRecord } from "../../shared/tables";
import { StaminaOffer, type StaminaOfferRow } from "../../shared/tables/player";
import { PrivilegeType } from "../../shared/tables/privileges";
import { CommonBtn, CommonBtnBg, LoopItemBase } from "../../ui";
import { GetItemIconUrl, GetMoneyBtnIcon } from "../common/itemImages";
import { GetHbConfigId, GetItemData } from "../goods/awards";
import { PrivilegeModel } from "../vip/PrivilegeModel";
import { PhysicalSupplementModel } from "./PhysicalSupplementModel";

/** One way to get stamina: what it gives, how often today, and its price. */
export class PhysicalSupplementItem extends LoopItemBase<StaminaOfferRow> {
  private BuyBtn!: UiButton;
  private price!: AwardRecord;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.BuyBtn = com.child("BuyBtn", UiButton);
    this.BuyBtn.onClick(this, () => PhysicalSupplementModel.Ins.BuyEnergy(this.index + 1, this.price));
  }

  override RefreshDataInfo(index: number, row: StaminaOfferRow): void {
    super.RefreshDataInfo(index, row);
    const model = PhysicalSupplementModel.Ins;
    const [goods] = row.goods;
    this.price = row.consume[model.GetTimes(index)] ?? row.consume.at(-1)!;
    this.com.child("Icon", UiLoader).url = GetItemIconUrl(GetItemData(goods!)) ?? "";
    this.com.child("CountTxt", UiText).text = `X${goods!.count}`;

    const left = model.GetLeftTimes(index);
    const isFirst = index + 1 === StaminaOffer.Diamonds;
    const bonus = isFirst ? PrivilegeModel.Ins.GetActivatedPgWithType(PrivilegeType.EnergyBuyTimes) : 0;
    this.com.child("ContentTxt", UiText).text = `今日剩余次数:${left + bonus}`;
    this.SetBtn(row, left);
    CommonBtn.SetBtnState(this.BuyBtn, left + bonus > 0);
  }

  private SetBtn({ consume }: StaminaOfferRow, left: number): void {
    const { type, id, count } = this.price;
    const isAd = consume.some((price) => price.type === MoneyType.AWARD_AD);
    const icon = GetMoneyBtnIcon(GetHbConfigId(type, isAd ? 0 : id)) ?? "";
    const [ground, text] = isAd
      ? [CommonBtnBg.midB, Language.GetStr("l130")]
      : [CommonBtnBg.midG, `X ${count}`];
    CommonBtn.SetBtn(this.BuyBtn, ground, text, icon, isAd && left > 0);
  }
}
