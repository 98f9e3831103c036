import type { MonsterRow } from "../../../shared/tables/monsters";
import { Entity } from "./Entity";

/** A bug on its way to the wall. */
export class Monster extends Entity {
  config!: MonsterRow;
  alive = false;
  hidden = false;
  hp = 0;
  hpMax = 0;
  readonly halfSize = { x: 0, y: 0 };

  addHP(_rate: number): void {}

  onceDamage(_damage: number, _fromSkill: number, _effect?: string, _fix?: boolean, _scale?: number): void {}
}
