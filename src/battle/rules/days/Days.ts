import type { FightState } from "../../../shared/battle";
import { type Battle, Signal } from "../types";

/** From the first board to the last day: fights, days, the wall and revives. */
export class Days {
  Fighting = false;
  BossCD = -2;
  guidePauseFight = false;
  readonly FightState = new Signal<FightState>();
  readonly NextDay = new Signal();
  readonly HelpSkill = new Signal();

  constructor(readonly battle: Battle) {}

  UpdateDay(): void {}

  DelayEndFight(): void {}

  LackHP(_checkRevive?: boolean): void {}

  Revive(_percent: number): void {}

  RecvDay(_board: number[]): void {}
}
