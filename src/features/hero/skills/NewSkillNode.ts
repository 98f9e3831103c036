/*
 * Fills a given node with one skill's icon, description and quality picture, or hides it for no
 * skill. The row is looked up first, and the icon and texts then read it through a
 * HeroSkillItemData.
 */
import { CfgHelp } from "../../../base";
import { UiComponent, UiLoader, UiText } from "../../../engine";
import { IconName } from "../../../shared/icons";
import { format } from "../../../shared/text";
import { GetImageUrl } from "../../../ui";
import { HeroSkillItem } from "./HeroSkillItem";
import { HeroSkillItemData } from "./HeroSkillItemData";

/** The skill that a hero has just learned; nothing for none. */
export function showNewSkill(node: UiComponent, skill: number | undefined): void {
  node.visible = skill !== undefined;
  const row = skill === undefined ? undefined : CfgHelp.GetBuffConfig()[skill];
  if (!row) return;
  const data = new HeroSkillItemData(row.id);
  const icon = new HeroSkillItem();
  icon.Init(node.child("BuffIcon", UiComponent));
  icon.RefreshDataInfo(0, data);
  node.child("BuffTxt", UiText).text = data.getDec();
  // The quality number completes the picture's name; without an address the loader gets an empty
  // one.
  node.child("QualityImg", UiLoader).url =
    GetImageUrl(format(IconName.hero_img_zhaohuan, data.getQuality())) ?? "";
}
