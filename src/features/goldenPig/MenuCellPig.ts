import { EventSystem, GameEvent } from "../../base";
import { UiComponent, UiLoader, UiObject } from "../../engine";
import { MoneyType } from "../../shared/money";
import { GetItemIconUrl } from "../common/itemImages";
import { GetItemData } from "../goods/awards";
import { MenuCell } from "../home/menu/MenuCell";
import { GoldenPigModel } from "./GoldenPigModel";

/** The piggy bank's button tells how much is in it. */
export class MenuCellPig extends MenuCell {
  override OnLoad(): void {
    super.OnLoad();
    EventSystem.AddEvent(GameEvent.Event_GoldenPig_Update, this, this.ShowCount);
    this.ShowCount();
  }

  private ShowCount(): void {
    const model = GoldenPigModel.Ins;
    const sign = this.component.child("SubIcon", UiComponent);
    sign.visible = true;
    const row = model.GetConfig(model.GetCurGear());
    if (!row) return;
    const count = model.GetCurDiamond();
    const isFull = count >= row.gear[1];
    sign.child("SubIconText", UiObject).text = isFull ? "满" : `${count}`;
    const diamonds = GetItemData({ type: MoneyType.AWARD_DIAMOND, id: 0, count });
    sign.child("iconImg", UiLoader).url = isFull ? "" : (GetItemIconUrl(diamonds, true) ?? "");
  }
}
