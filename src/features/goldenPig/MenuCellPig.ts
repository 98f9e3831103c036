import { EventSystem, GameEvent } from "../../base";
import { UiComponent, UiObject } from "../../engine";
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
    sign.child("SubIconText", UiObject).text = count >= row.gear[1] ? "满" : `${count}`;
  }
}
