import { heroOfSkill, type SkillRow } from "../../../shared/tables/skills";
import type { Battle, Context } from "../types";

/** First judge operand that names a skill. */
export const ClsBase = 10000;

/** One skill of a battle: its row's opcode chose the class, its parameters steer it. */
export abstract class ActionBase {
  id = 0;
  /** 0: belongs to no hero. */
  heroType = 0;
  /** Runs by itself at the moments that its row names. */
  period = false;
  enable = false;

  constructor(readonly battle: Battle) {}

  init(row: SkillRow): void {
    this.id = row.id;
    this.heroType = heroOfSkill(row.id);
    this.enable = row.level !== undefined && row.level <= 0;
    this.period = Boolean(row.period);
  }

  /** Runs within the chain on the stack. */
  execute(_data: Context | null): void {}

  /** Runs with `from` as the source in its chain; without one a chain of its own begins. */
  executeFrom(data: Context | null, from = 0): void {
    const { Stack } = this.battle.actions;
    const { length } = Stack;
    const nested = !from && length > Stack.base;
    if (nested) Stack.save();
    if (from) Stack.push(from);
    else Stack.reset();
    try {
      this.execute(data);
    } finally {
      if (nested) Stack.restore();
      else if (from) Stack.length = length;
    }
  }

  /** Parameter by its place in the row; 0 where there is none. */
  abstract value(index: number): number;

  /** The new value is the old one x rate + add. */
  abstract updateParam(index: number, rate: number, add: number, from?: number): void;
}

/** Parameters as a list. By itself it does nothing: others read it. */
export class ActionValue extends ActionBase {
  param: number[] = [];

  override init(row: SkillRow): void {
    super.init(row);
    this.param = [...(row.param ?? [])];
  }

  value(index: number): number {
    return this.param[index] ?? 0;
  }

  updateParam(index: number, rate: number, add: number, _from?: number): void {
    while (this.param.length <= index) this.param.push(0);
    this.param[index] = this.param[index] * rate + add;
    this.battle.actions.BackupMap.add(this.id);
  }
}

/** Parameters with names; `Fields` makes the class to extend. */
export class ActionStruct extends ActionBase {
  /** Names by index. */
  get i2f(): readonly string[] {
    return [];
  }

  override init(row: SkillRow): void {
    this.i2f.forEach((name, index) => {
      fieldsOf(this)[name] = row.param?.[index] ?? 0;
    });
    super.init(row);
  }

  value(index: number): number {
    return fieldsOf(this)[this.i2f[index]] ?? 0;
  }

  updateParam(index: number, rate: number, add: number, _from?: number): void {
    const name = this.i2f[index];
    if (name === undefined) return;
    const fields = fieldsOf(this);
    fields[name] = fields[name] * rate + add;
    this.battle.actions.BackupMap.add(this.id);
  }
}

const fieldsOf = (action: ActionStruct) => action as unknown as Record<string, number>;

/** `class ActionArea extends Fields("skill", "rangeType")`: parameter 0 is its field `skill`, and so on. */
export function Fields<Name extends string>(...names: Name[]) {
  class Named extends ActionStruct {
    override get i2f(): readonly string[] {
      return names;
    }
  }
  for (const name of names) Object.defineProperty(Named.prototype, name, { value: 0, writable: true });
  return Named as new (
    battle: Battle,
  ) => ActionStruct & Record<Name, number>;
}
