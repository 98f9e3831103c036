import { UiLoader, UiText } from "../../../engine";
import { LoopItemBase } from "../../../ui";
import { GameCtrl } from "../../GameCtrl";

/** A skill that comes without a choice: its frame, its picture, and where there is room what it does. */
export class PassAwardItem extends LoopItemBase<number> {
  override RefreshDataInfo(index: number, id: number): void {
    super.RefreshDataInfo(index, id);
    const skill = id ? GameCtrl.battle.display.Get(id) : null;
    if (!skill) return;
    this.com.child("nodeA", UiLoader).url = skill.Color;
    this.com.child("nodeB", UiLoader).url = skill.Icon;
    const text = this.com.getChild("nodeC");
    if (text instanceof UiText) text.text = skill.Desc;
  }
}
