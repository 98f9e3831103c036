import { Entity } from "../monsters/Entity";
import { HeroInfo } from "./HeroInfo";

/** A cell and its fighter; key, type and stage as shown, -1 when removed. uid: the cell; -1 casts toy skills. */
export class Hero extends Entity {
  column = 0;
  row = 0;
  data = new HeroInfo();
  key = 0;
  type = 0;
  stage = 0;
  power = 0;
  job = 0;
  nextAtkTime = 0;
  atkReverse = false;
  maskReverse = 0;
  tempJobMask = 0;

  setFightState(_state: 0 | 1 | 2): void {}

  playScale(): void {}
}
