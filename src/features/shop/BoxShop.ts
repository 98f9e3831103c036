import { CFG, GameEvent } from "../../base";
import { UiButton, UiComponent, UiLoader, UiObject, UiProgressBar } from "../../engine";
import { ShopType } from "../../shared/shop";
import { CellNode, CommonBtn, UIMgr } from "../../ui";
import { GetShangDianImgBx } from "../common/itemImages";
import { NumTOKMA } from "../common/MoneyHelp";
import type { GoodsData } from "./GoodsData";
import { GetPriceIcon } from "./price";
import { ShopModel } from "./ShopModel";

/** What opens a chest next: a key while there is one, else its price. */
export function ShowChestPrice(button: UiComponent, { goodConfig, price }: GoodsData): void {
  const { keyConsume } = goodConfig;
  const keys = keyConsume ? ShopModel.Ins.GetBoxKeyCount(keyConsume.id) : 0;
  if (keyConsume && keys > 0)
    CommonBtn.SetBtn(button, "", `${NumTOKMA(keys)}/${keyConsume.count}`, GetPriceIcon(keyConsume));
  else if (price) CommonBtn.SetBtn(button, "", NumTOKMA(price.count), GetPriceIcon(price));
}

/** The hero chests of the main shop, and the level that they share. */
export class BoxShop extends CellNode {
  override OnInitUI(): void {
    for (const id of [1, 2, 3]) {
      this.chest(id).onClick(this, () => UIMgr.Instance.OpenWin("ChestBuyView", id));
      this.chest(id).child("BoxItemIcon", UiLoader).url = GetShangDianImgBx(id) ?? "";
    }
    this._cellRoot.child("HelpBtn", UiObject).onClick(this, () => UIMgr.Instance.OpenWin("ChestAwardsView"));
    this.AddEvent(GameEvent.Event_Shop_Update, this, this.UpdateView);
    this.AddEvent(GameEvent.Event_ShopBox_Update, this, this.UpdateView);
    this.UpdateView();
  }

  private chest(id: number): UiButton {
    return this._cellRoot.child(`BoxGoods${id}`, UiButton);
  }

  override UpdateView(): void {
    for (const id of [1, 2, 3]) {
      const goods = ShopModel.Ins.GetGoodData(ShopType.BoxShop, id);
      const chest = this.chest(id);
      chest.visible = goods?.GetIsUnlock() ?? false;
      if (goods) ShowChestPrice(chest.child("BuyBtnNo", UiComponent), goods);
    }
    this.ShowLevel();
    const last = [3, 2].map((id) => this.chest(id)).find(({ visible }) => visible);
    this._cellRoot.visible = last !== undefined;
    this._cellRoot.height = last ? last.y + last.height : 0;
  }

  override OnEnable(): void {
    this.UpdateView();
  }

  private ShowLevel(): void {
    const { boxLevel, boxExp = 0 } = ShopModel.Ins;
    if (boxLevel === undefined) return;
    const needs = CFG.chestGlobalConfig.chestLevelUpExp;
    const isTop = boxLevel >= needs.length;
    const need = needs[boxLevel - 1] ?? 1;
    this._cellRoot.child("LevelTxt", UiObject).text = `Lv.${boxLevel}`;
    this._cellRoot.child("ExpBar", UiProgressBar).value = isTop ? 1 : boxExp / need;
    this._cellRoot.child("ExpTxt", UiObject).text = isTop ? "Max" : `${boxExp}/${need}`;
  }
}
