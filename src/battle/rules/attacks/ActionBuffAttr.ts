import type { SkillRow } from "../../../shared/tables/skills";
import { Fields } from "../skills/ActionBase";
import type { Context, Hero } from "../types";
import { BuffAttr } from "./BuffAttr";

/** Gives a bug or a hero a buff that changes one of its attributes. */
export class ActionBuffAttr extends Fields("_buff", "_rate", "_time", "_max", "_effectScale") {
  override init(row: SkillRow): void {
    super.init(row);
    if (row.param?.[3] === undefined) this._max = 1;
  }

  override execute(data: Context | null): void {
    const { battle, _buff, _rate, _time, _effectScale } = this;
    const row = battle.env.tables.buffCnf[_buff];
    const monster = row.target === 0 ? (data?.monster ?? null) : null;
    const hero = data?.hero ?? null;
    const holder = monster ?? (row.target === 1 ? hero : null);
    if (!holder) return;
    if (row.attr === 0) {
      if (!row.effect) return;
      holder.playEffect(row.effect, row.effectFix === 1, _effectScale || undefined);
      if (!monster) battle.real.once(_time * 1000, holder, holder.removeEffect, [row.effect], false);
      return;
    }
    if (monster && !monster.alive) return;
    battle.log.CacheAction(this.id);
    const known = holder.buff.get(_buff);
    if (!known) {
      const { freeBuffAttr } = battle.attacks;
      const buff = freeBuffAttr.pop() ?? new BuffAttr(battle, freeBuffAttr);
      buff.set(_buff, row, hero, monster, { rate: _rate, time: _time, scale: _effectScale });
      buff.applyTo(holder as Hero);
    } else if (known.count < this._max) {
      known.count++;
      holder.updateAttr(known, true);
    }
  }
}
