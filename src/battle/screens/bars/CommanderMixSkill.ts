import { EventSystem, GameEvent } from "../../../base";
import { registerScript } from "../../../engine";
import { ID } from "../../../shared/battle";
import { GameCtrl } from "../../GameCtrl";
import { CommanderSkillBase } from "./CommanderSkillBase";

/** Charged by merges; the commander plays what is tapped. It shows between fights. */
export class CommanderMixSkill extends CommanderSkillBase {
  protected readonly bar = "mix";
  protected readonly ids = { exp: ID.MixSkillExp, max: ID.MixSkillExpMax };

  override onEnable(): void {
    super.onEnable();
    EventSystem.AddEvent(GameEvent.FightState, this, this.updateState);
    this.updateState();
  }

  private updateState(): void {
    this.owner.visible = !GameCtrl.battle.days.Fighting;
    if (!this.owner.visible) this.forget();
  }
}

registerScript("CommanderMixSkill", CommanderMixSkill);
