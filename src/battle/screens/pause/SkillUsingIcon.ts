import { UiLoader, UiText } from "../../../engine";
import { LoopItemBase } from "../../../ui";
import { GameCtrl } from "../../GameCtrl";
import { BubbleTip } from "../damage/BubbleTip";

/** A skill in use; a tap tells what it does. */
export class SkillUsingIcon extends LoopItemBase<number> {
  #id = 0;

  override RefreshDataInfo(index: number, id: number): void {
    super.RefreshDataInfo(index, id);
    const { display, actions } = GameCtrl.battle;
    const uses = actions.Using[id] ?? 0;
    this.com.child("count", UiText).text = uses > 1 ? `×${uses}` : "";
    if (id === this.#id) return;
    this.#id = id;
    const skill = display.Get(id);
    if (!skill) return;
    this.com.child("frame", UiLoader).url = skill.Color;
    this.com.child("icon", UiLoader).url = skill.Icon;
  }

  showText(): void {
    const text = GameCtrl.battle.display.Get(this.#id, true)?.Desc;
    if (text) BubbleTip.Show(text, this.com);
  }
}
