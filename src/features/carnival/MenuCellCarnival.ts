import { EventSystem, GameEvent } from "../../base";
import { MenuCell, type MenuLook } from "../home/menu/MenuCell";
import { CarnivalModel } from "./CarnivalModel";

/** The carnival's button has name and lanterns of the present edition. */
export class MenuCellCarnival extends MenuCell {
  override OnLoad(): void {
    super.OnLoad();
    EventSystem.AddEvent(GameEvent.Event_JNH_AllInfo, this, () => this.Dress(this.con));
  }

  protected override Dress({ icon, name }: MenuLook): void {
    super.Dress({ icon, name, ...CarnivalModel.Ins.CarnivalGearConfig });
  }
}
