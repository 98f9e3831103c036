import type { SkillRow } from "../../../shared/tables/skills";
import { Fields } from "../skills/ActionBase";
import { at } from "../skills/kinds";
import type { Hero } from "../types";
import type { Range } from "./masks";

/** What all heroes of one type share in a fight: reach, attack, and how much stronger skills have made them. */
export class ActionMain
  extends Fields(
    "range",
    "atkID",
    "atkSpeedEx",
    "castID",
    "subID",
    "atkEx",
    "dmgEx",
    "atkCount",
    "critChance",
    "critRate",
  )
  implements Range
{
  static readonly Runs = at(3);
  static readonly Reads = at(4);

  /** Milliseconds between attacks x their speed in ten-thousandths. */
  atkInterval = 0;
  sysDmg = 0;
  sysCritChance = 0;
  sysCritRate = 0;
  rangeType = 0;
  rangeP1 = 0;
  rangeP2 = 0;
  rangeP3 = 0;

  override init(row: SkillRow): void {
    super.init(row);
    this.battle.attacks.Main[this.heroType] = this;
    this.#decodeRange();
    const { actions } = this.battle;
    if (this.castID) actions.Get(this.castID);
    if (this.subID) actions.InitList(this.subID);
  }

  override updateParam(index: number, rate: number, add: number, from?: number): void {
    super.updateParam(index, rate, add, from);
    if (index !== 0) return;
    this.#decodeRange();
    this.battle.attacks.ChangeRange(this.heroType);
  }

  /** type, flags, then two reaches of two digits in tenths of a cell; kept in half cells. */
  #decodeRange(): void {
    const { range } = this;
    this.rangeType = Math.trunc(range / 100000);
    this.rangeP3 = Math.trunc(range / 10000) % 10;
    this.rangeP2 = Math.trunc((Math.trunc(range / 100) % 100) / 5);
    this.rangeP1 = Math.trunc((range % 100) / 5);
  }

  /** One attack of a hero of this type. */
  cast(hero: Hero, currentTime: number, reverseDir: number): void {
    const { actions, attacks, periods } = this.battle;
    hero.nextAtkTime = currentTime + this.atkInterval / attacks.attackSpeed(this.heroType, hero);
    hero.atkReverse = reverseDir !== 0;
    this.atkCount++;
    // Skills count attacks over the days: whoever goes on from a save must count on.
    actions.BackupMap.add(this.id);
    actions.Stack.reset();
    const context = periods.Make(hero, null);
    try {
      if (this.castID) actions.Get(this.castID).execute(context);
    } catch (error) {
      actions.failed(this.castID, error);
    }
    context.recycle();
    hero.playScale();
  }
}
