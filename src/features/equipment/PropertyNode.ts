import { UiComponent, UiText } from "../../engine";
import { CellNode } from "../../ui";
import type { PropertyData } from "./EquipCompModel";

/** What a piece gains with the next quality: attack, and sometimes a skill. */
export class PropertyNode extends CellNode {
  Show([fight, skill]: readonly [fight: PropertyData, skill?: string]): void {
    const row = this._cellRoot.child("FightNode", UiComponent);
    row.child("Name", UiText).text = fight.name;
    row.child("CurTxt", UiText).text = `${fight.curValue}`;
    row.child("NextTxt", UiText).text = `${fight.addValue}`;
    this._cellRoot.child("SkillTxt", UiText).text = skill ?? "";
    this.SetActive(true);
  }
}
