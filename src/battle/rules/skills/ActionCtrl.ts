import type { PlayType } from "../../../shared/battle";
import { type Action, type Battle, type Context, type ExtraMap, type Numbers, Signal } from "../types";
import { Stack } from "./Stack";

/** All skills of the battle by id, their uses, and the commander's queue. */
export class ActionCtrl {
  readonly List: Record<number, Action> = {};
  readonly BackupMap = new Set<number>();
  readonly Stack = new Stack();
  ExtraMap: ExtraMap = { mixSkill: [], toySkill: [], toyPower: 0, display: {}, refEquip: {} };
  readonly Using: Numbers = {};
  CommanderSkill: number[] = [];
  MixSkillRemain: number[] = [];
  ToySkillRemain: number[] = [];
  HelpSkillUsed = 0;
  HelpSkillEnable = 0;
  readonly CommanderTip = new Signal<number>();
  readonly CommanderAction = new Signal<number | null>();

  constructor(readonly battle: Battle) {}

  Get(id: number): Action {
    return this.List[id]!;
  }

  Execute(_id: number, _data?: Context | null, _from?: number): void {}

  Use(_id: number, _verify?: boolean): void {}

  UseByCommander(_id: number): void {}

  GetUsingList(): number[] {
    return [];
  }

  InitRef(_id: number): void {}

  InitList(_id: number): void {}

  Reset(_playType: PlayType): void {}

  Clear(_all?: boolean): void {}
}
