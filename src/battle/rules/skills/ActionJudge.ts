import type { Battle, Context } from "../types";
import type { ActionArea } from "./ActionArea";
import { ActionValue, ClsBase } from "./ActionBase";
import { at } from "./kinds";

type Operand = (battle: Battle, data: Context | null, value: number) => number | null | undefined;

/** What is compared with the first value. */
const Operands: Partial<Record<number, Operand>> = {
  0: (battle, data, id) => ((battle.actions.Get(id) as ActionJudge).compare(data) ? id : 0),
  1: (battle) => Math.floor(battle.random() * 10000),
  2: (battle, _, id) => (battle.actions.Get(id).enable ? id : 0),
  3: (_, data) => data?.hero?.type,
  5: (_, data) => data?.hero?.stage,
  10: (_, data) => data?.monster && (data.monster.hp * 10000) / data.monster.hpMax,
  11: (_, data, buff) => data?.monster && (data.monster.buff.has(buff) ? buff : 0),
  12: (_, data, type) => data?.monster && (hasBuffType(data, type) ? type : 0),
  13: (_, data) => data?.monster?.config.type,
  17: (battle) => battle.days.BossCD,
  20: ({ attr }) => (attr.HP * 10000) / attr.HPMax,
  21: (battle) => battle.data.day,
  22: (battle) => battle.data.wallDamage,
};

/** Compared with the job's bit. */
const JobOperands: Partial<Record<number, Operand>> = {
  4: (battle, data) => data?.hero && (battle.days.Fighting ? data.hero.jobMask : data.hero.tempJobMask),
  14: (_, data) => data?.monster?.jobMask,
};

/** The first value is a key to these, which are compared with the second. */
const KeyedOperands: Partial<Record<number, Operand>> = {
  6: (_, data, slot) => data?.hero?.attr[slot],
  7: (battle, _, id) => uses(battle, id),
  8: (battle, data, id) => (battle.actions.Get(id) as ActionArea).search(data, []).length,
  16: (_, data, slot) => data?.monster?.attr[slot],
};

const Comparisons: Partial<Record<number, (operand: number, value: number) => boolean>> = {
  0: (operand, value) => operand === value,
  1: (operand, value) => operand <= value,
  2: (operand, value) => operand < value,
  10: (operand, value) => operand !== value,
  11: (operand, value) => operand >= value,
  12: (operand, value) => operand > value,
};

/**
 * [skill if true, skill if false, operator, operand, value 1, value 2, operator, ...]: all must hold, or any when the
 * first operator has hundreds.
 */
export class ActionJudge extends ActionValue {
  static readonly Runs = at(0, 1);

  override execute(data: Context | null): void {
    const { actions, log } = this.battle;
    const branch = this.value(this.compare(data) ? 0 : 1);
    if (!branch) {
      log.CacheAction(this.id);
      return;
    }
    const action = actions.Get(branch);
    if (!action.period) {
      action.executeFrom(data, this.id);
      return;
    }
    action.enable = true;
    actions.BackupMap.add(branch);
    log.CacheAction(this.id, branch);
  }

  /** The test alone. */
  compare(data: Context | null): boolean {
    const any = this.value(2) >= 100;
    let holds = false;
    for (let i = 2; i < this.param.length; i += 4) {
      const compare = Comparisons[this.param[i] % 100];
      if (compare) holds = this.#test(compare, data, this.value(i + 1), this.value(i + 2), this.value(i + 3));
      if (holds === any) break;
    }
    return holds;
  }

  #test(
    compare: (operand: number, value: number) => boolean,
    data: Context | null,
    type: number,
    value1: number,
    value2: number,
  ): boolean {
    const { battle } = this;
    // Whatever is not there is unequal to everything.
    const nothing = Number.NaN;
    if (type >= ClsBase) return compare(battle.actions.Get(type).value(value1), value2);
    const keyed = KeyedOperands[type];
    if (keyed) return compare(keyed(battle, data, value1) ?? nothing, value2);
    const job = JobOperands[type];
    if (job) return compare(job(battle, data, value1) ?? nothing, 1 << value1);
    return compare(Operands[type]?.(battle, data, value1) ?? nothing, value1);
  }
}

function hasBuffType({ monster }: Context, type: number): boolean {
  for (const buff of monster!.buff.values()) if (buff.type === type) return true;
  return false;
}

/** Uses of a skill, whether it has been made or not; -1: not counted. */
function uses({ actions, env }: Battle, id: number): number {
  const known = actions.Using[id];
  if (known !== undefined) return known;
  const row = env.tables.skillCnf[id];
  if (!row) console.error(id, "找不到技能配置");
  return !row || row.max < 0 ? -1 : 0;
}
