import { OfferKind } from "../../../shared/battle";
import type { MonsterRow } from "../../../shared/tables/monsters";
import type { Battle } from "../types";

/** Kills bring experience, and each level a choice of skills. */
export class Experience {
  constructor(readonly battle: Battle) {}

  awake(): void {
    this.battle.monsters.MonsterKill.on(({ config }) => this.add(config));
  }

  /** What the present level takes; 0 in battles without levels. */
  get need(): number {
    const needs = this.battle.play.PlayTypeCfg.exp;
    return needs?.[Math.min(needs.length, this.battle.data.level) - 1] ?? 0;
  }

  /** Counts a monster that was killed. */
  add({ exp }: MonsterRow): void {
    const { data, attr, offers } = this.battle;
    const gain = exp[data.day] ?? 0;
    if (gain <= 0 || this.need <= 0) return;
    data.exp += (gain * attr.ExpRate) / 10000;
    while (this.need > 0 && data.exp >= this.need) {
      data.exp -= this.need;
      data.level++;
      offers.Open(OfferKind.Level, () => {});
    }
  }
}
