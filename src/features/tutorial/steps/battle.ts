import { GameEvent } from "../../../base";
import { Backup } from "../../../battle/Backup";
import { GameCtrl } from "../../../battle/GameCtrl";
import { CommConditionalLogic, GuideStep } from "./GuideStep";

/** Nobody asks the player any more whether an old battle goes on. */
export class LastBattleExistConditional extends GuideStep<string> {
  static override readonly key = "lastBattleExistConditional";

  protected override isDone(): boolean {
    return !Backup.isExistBattle;
  }
}

/** Waits for the end of a swap: a code of `HeroOperate`. */
export class WaitFightOptCon extends CommConditionalLogic {
  static override readonly key = "WaitFightOptCon";
  private last: number | undefined;

  protected override start(): void {
    this.last = undefined;
    this.listen(GameEvent.DragHero, (code) => {
      this.last = code;
    });
  }

  protected override isDone(): boolean {
    return this.last === this.number;
  }
}

/** The bugs come. */
export class GuideCheckFightStart extends CommConditionalLogic {
  static override readonly key: string = "GuideCheckFightStart";

  protected override isDone(): boolean {
    return GameCtrl.Fighting;
  }
}

/** 0 halts the fight, anything else lets it go on. */
export class GuideFightSpeed extends GuideCheckFightStart {
  static override readonly key = "GuideFightSpeed";

  protected override isDone(): boolean {
    const isFighting = super.isDone();
    if (isFighting) GameCtrl.GuidePauseFight(this.number === 0);
    return isFighting;
  }
}

/** "1" lets the fight begin, anything else keeps the board as it is when the moves are spent. */
export class FightPauseToggle extends CommConditionalLogic {
  static override readonly key = "FightPauseState";

  /** At once, whatever the row asks. */
  protected override asks(): undefined {}

  protected override start(): void {
    if (this.row.commArg === "1") GameCtrl.LetFight();
    else GameCtrl.canStartFight = false;
  }
}
