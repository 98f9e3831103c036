import { registerScript, type UiComponent, UiObject, UiText } from "../../../engine";
import { ID } from "../../../shared/battle";
import { GameCtrl } from "../../GameCtrl";
import { CommanderSkillBase } from "./CommanderSkillBase";

/** Charged by kills; a toy acts at once and then rests. It shows in fights. */
export class CommanderToySkill extends CommanderSkillBase {
  protected readonly bar = "toy";
  protected readonly ids = { exp: ID.ToySkillExp, max: ID.ToySkillExpMax };

  override onDisable(): void {
    super.onDisable();
    GameCtrl.battle.speed.clear(this, this.updateSlots);
  }

  override useSkill(slot: number): boolean {
    const used = super.useSkill(slot);
    if (used) GameCtrl.battle.speed.loop(1000, this, this.updateSlots);
    return used;
  }

  /** Seconds of battle time, a started one counts as a whole. */
  private rest(slot: number): number {
    const left = (this.charges.ready[slot] ?? 0) - GameCtrl.battle.speed.currTimer;
    return Math.max(0, Math.ceil(left / 1000));
  }

  protected override updateSlots(): void {
    super.updateSlots();
    const rests = this.charges.skills("toy").some((_, slot) => this.rest(slot) > 0);
    if (!rests) GameCtrl.battle.speed.clear(this, this.updateSlots);
  }

  protected override updateSlot(slot: number, cell: UiComponent): void {
    super.updateSlot(slot, cell);
    const seconds = this.rest(slot);
    if (seconds > 0) cell.child("cover", UiObject).visible = true;
    cell.child("seconds", UiText).text = seconds > 0 ? `${seconds}` : "";
  }
}

registerScript("CommanderToySkill", CommanderToySkill);
