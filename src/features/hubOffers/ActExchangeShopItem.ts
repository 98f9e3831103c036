/*
 * Draws one exchange in a list: the gift, its cost and how many times it is still to be had. Init
 * finds the lists and hooks up the button once, and RefreshDataInfo fills the cell for whichever
 * offer it gets. A cell may be handed another offer later, so the last one is kept and the parts
 * are set again on each refresh.
 */
import { CLanguage } from "../../base";
import { UiButton, type UiComponent, UiList, UiObject } from "../../engine";
import { AwardState } from "../../shared/awardState";
import { format } from "../../shared/text";
import { CommonBtn, LoopItemBase, type LoopList } from "../../ui";
import { ShowAwards } from "../common/awardList";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { GetUpLvConsumeList, type ItemNumData } from "../common/ItemNumData";
import { ItemNumItem } from "../common/ItemNumItem";
import { GetItemData } from "../goods/awards";
import type { ItemIconData } from "../goods/ItemIconData";
import { GetItemNameOrQua, NameOrQuaType } from "../goods/itemNames";
import type { ActExchangeShopItemData } from "./ActExchangeShopData";

export interface ExchangeOffer {
  exchange: ActExchangeShopItemData;
  take(): void;
}

/** A gift, and behind it what it takes, with what the player has of it. */
export class ActExchangeShopItem extends LoopItemBase<ExchangeOffer> {
  private offer!: ExchangeOffer;
  private awards!: LoopList<ItemIconData>;
  private costs!: LoopList<ItemNumData>;
  /**
   * One array per cell, handed to GetUpLvConsumeList and then to the list on each refresh.
   */
  private readonly costData: ItemNumData[] = [];
  private getBtn!: UiButton;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.awards = this.MakeList(com.child("AwardList", UiList), ItemIconLoop);
    this.costs = this.MakeList(com.child("CostList", UiList), ItemNumItem);
    this.getBtn = com.child("GetBtn", UiButton);
    // Reads the offer at the click, so a cell that has been refilled takes its current one.
    this.getBtn.onClick(this, () => this.offer.take());
  }

  override RefreshDataInfo(index: number, offer: ExchangeOffer): void {
    super.RefreshDataInfo(index, offer);
    this.offer = offer;
    const { exchange } = offer;
    const { con, buyTimes } = exchange;
    const isOver = exchange.IsBuyOver();
    ShowAwards(this.awards, [con.Awards], isOver ? AwardState.Claimed : AwardState.Open);
    this.com.child("Name", UiObject).text =
      GetItemNameOrQua(GetItemData(con.Awards), NameOrQuaType.name) ?? "";
    GetUpLvConsumeList(con.compose, this.costData);
    this.costs.SetData(this.costData);
    this.costs.RefreshVirtualList();
    // With a BuyCount of 5 and 2 made, 3 are left; the text gives way to an empty one once the
    // limit is reached.
    const left = format(CLanguage.GetText("c131"), con.BuyCount - buyTimes);
    this.com.child("CountTxt", UiObject).text = isOver ? "" : left;
    for (const part of ["DoneBg", "StateTxt"]) this.com.child(part, UiObject).visible = isOver;
    this.getBtn.visible = !isOver;
    CommonBtn.SetBtnState(this.getBtn, exchange.CanExchange(), true);
  }
}
