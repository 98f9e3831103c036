import type { CommonSkillItemData } from "../common/CommonSkillItemData";

/** Skins of the lights around skills, by quality. */
export const QualityPyList: readonly string[] = [
  ["bai", "lv", "lan"],
  ["zi", "zi", "zi"],
  ["cheng", "cheng", "cheng", "cheng"],
  ["hong", "hong", "hong", "hong", "hong"],
].flat();

export const skinOf = ({ heroSkillData }: CommonSkillItemData): string =>
  QualityPyList[heroSkillData.getQuality()];
