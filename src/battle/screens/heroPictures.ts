import { CFG } from "../../base";
import { HeroModel } from "../../features/hero/HeroModel";
import { IconName } from "../../shared/icons";
import { format } from "../../shared/text";

/** A hero as the player knows it. */
export const portrait = (hero: number): string =>
  format(IconName.HeroHead, hero, HeroModel.Ins.GetHeroData(hero)?.GetIcon() || 2);

/** The frame in the colour of its quality. */
export const frameOf = (hero: number): string =>
  format("atlas/skill/common_img_daojuk_{0}.png", CFG.heroGlobalConfig.color[CFG.heroConfig[hero].quality]);
