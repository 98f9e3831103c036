import { type Battle, type Offer, Signal } from "../types";

/** The queue of skill choices. */
export class SkillOption {
  ProtoEnable = false;
  ProtoDataS: Offer | null = null;
  Level = 0;
  UseSkillHeros: number[] = [];
  readonly SkillOption = new Signal<Offer>();
  readonly SelectSkill = new Signal<number>();

  constructor(readonly battle: Battle) {}

  Require(): void {}

  Receive(_offer: Offer): void {}

  Open(_pos: number, _closed: () => void): boolean {
    return false;
  }

  SetSkillUseHero(_skill: number): void {}
}
