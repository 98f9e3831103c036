import type { SkillRow } from "../../../shared/tables/skills";
import { Fields } from "../skills/ActionBase";
import type { Context } from "../types";
import { BuffDamage } from "./BuffDamage";
import { BuffHit } from "./damage";

/** Gives a bug a buff that hurts it; without an interval it hurts once, at once. */
export class ActionBuffDamage extends Fields(
  "_buff",
  "_rate",
  "_duration",
  "_interval",
  "_max",
  "_effectScale",
) {
  override init(row: SkillRow): void {
    super.init(row);
    if (row.param?.[4] === undefined) this._max = 1;
  }

  override execute(data: Context | null): void {
    const { battle, id, _buff, _rate, _interval, _effectScale } = this;
    const { monster, hero } = data ?? {};
    if (!monster?.alive || !hero) return;
    const verifyUid = battle.actions.Stack.uid;
    battle.log.CacheAction(id);
    const row = battle.env.tables.buffCnf[_buff];
    const times = _interval > 0 ? Math.trunc(this._duration / _interval) : 0;
    if (times <= 0) {
      const scale = _effectScale || undefined;
      BuffHit(
        battle,
        monster,
        hero,
        hero.power,
        _rate,
        id,
        verifyUid,
        row.effect,
        row.effectFix === 1,
        scale,
      );
      return;
    }
    const known = monster.buff.get(_buff);
    if (!known) {
      const { freeBuffDamage } = battle.attacks;
      const buff = freeBuffDamage.pop() ?? new BuffDamage(battle, freeBuffDamage);
      const ticks = { rate: _rate, interval: _interval, times, verifyUid, refAction: id };
      buff.set(_buff, row, hero, monster, _effectScale, ticks).applyTo(monster);
    } else if (known.count < this._max) known.count++;
  }
}
