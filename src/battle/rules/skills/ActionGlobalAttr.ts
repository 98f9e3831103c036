import { ID } from "../../../shared/battle";
import type { SkillRow } from "../../../shared/tables/skills";
import { Signal } from "../types";
import { Fields } from "./ActionBase";

type Name = keyof typeof ID;
const Names = Object.values(ID).filter((name): name is Name => typeof name === "string");

/** A value goes with its maximum by as much. */
const Followers: Partial<Record<ID, Name>> = { [ID.HPMax]: "HP", [ID.ShieldMax]: "Shield" };
/** A charge stays below its maximum. */
const Charges: Partial<Record<ID, Name>> = {
  [ID.MixSkillExpMax]: "MixSkillExp",
  [ID.ToySkillExpMax]: "ToySkillExp",
};
/** Highest value by attribute. */
const Limits: Partial<Record<ID, (attr: ActionGlobalAttr) => number>> = {
  [ID.Step]: () => Number.POSITIVE_INFINITY,
  [ID.Mix5ExtNumStageRemain]: () => Number.POSITIVE_INFINITY,
  [ID.HP]: (attr) => attr.HPMax,
  [ID.Shield]: (attr) => attr.ShieldMax,
  [ID.MixSkillExp]: (attr) => attr.MixSkillExpMax - 1,
  [ID.ToySkillExp]: (attr) => attr.ToySkillExpMax - 1,
};

/** The battle-wide attributes: skills change them like any other skill's parameters, and run when they change. */
export class ActionGlobalAttr extends Fields(...Names) {
  readonly ID = ID;
  /** Values before their last change. */
  lastValue: number[] = [];
  readonly GlobalAttr = new Signal<ID>();

  override init(row: SkillRow): void {
    super.init(row);
    // The skill's row is the play type's own.
    this.id = this.battle.env.tables.skillBaseCnf.globalAttr;
    this.lastValue = Names.map(() => 0);
    this.battle.actions.InitList(this.Action);
  }

  override updateParam(index: ID, rate: number, add: number, from?: number): void {
    const last = this.value(index);
    super.updateParam(index, rate, add);
    const limit = Limits[index];
    if (limit) this.#set(index, Math.max(0, Math.min(limit(this), this.value(index))));
    const value = this.value(index);
    if (value === last) return;

    const follower = Followers[index];
    if (follower) this.#follow(follower, Math.max(0, this[follower] + value - last));
    const charge = Charges[index];
    if (charge && this[charge] >= value) this.#follow(charge, Math.max(0, value - 1));

    this.lastValue[index] = last;
    const { actions, periods } = this.battle;
    // Skills that a skill sets off run in chains of their own.
    if (from) actions.Stack.save();
    periods.Execute(null, -index);
    if (from) actions.Stack.restore();
    this.GlobalAttr.send(index);
  }

  /** Told with the maximum's own change. */
  #follow(name: Name, value: number): void {
    this.lastValue[ID[name]] = this[name];
    this.#set(ID[name], value);
  }

  #set(index: ID, value: number): void {
    super.updateParam(index, 0, value);
  }
}
