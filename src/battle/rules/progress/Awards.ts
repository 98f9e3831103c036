import { BackupType } from "../../../shared/battle";
import type { Battle } from "../types";

/** Skills that the day just fought brings; nothing on ordinary days. */
export const dayAward = ({ play, data }: Battle, isPrivileged: boolean): number[] | undefined =>
  play.PlayTypeCfg[isPrivileged ? "passAwardSkillVip" : "passAwardSkill"][data.day];

/** Skills that nobody has chosen: those of a day or of the roulette. */
export function grant({ actions }: Battle, skills: readonly number[]): void {
  for (const id of skills) actions.Use(id, false);
}

/** The player has taken a skill out of an offer. */
export function pick(battle: Battle, id: number): void {
  const { actions, offers, data, save } = battle;
  actions.Use(id, true);
  offers.SetSkillUseHero(id);
  // The first battle's offers follow each other; their count outlives a break.
  if (data.newPlay < 0) return;
  data.newPlay++;
  save.Serialize(BackupType.Base);
}
