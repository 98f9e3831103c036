/**
 * Names of common pictures, filled with `format`. A result that ends in ".png" is a file,
 * any other an image of a UI package. Each comment says what fills the name.
 */
export const IconName = {
  /** The hero's element. */
  hero_icon_job: "hero_icon_job_{0}",
  /** The hero's card level. */
  hero_icon_slevel: "hero_icon_slevel_{0}",
  /** The quality of an unlocked equipment skill. */
  equip_skillUnlock: "equip_skillUnlock_{0}",
  /** The quality of a locked equipment skill. */
  equip_skillLock: "equip_skillLock_{0}",
  /** The quality title number of an equipment quality row. */
  equip_qualityBg: "equip_qualityBg_{0}",
  /** The attribute id of an equipment attribute. */
  equip_attrIcon: "equip_attrIcon_{0}",
  /** The equipment part type. */
  equip_itemSort: "equip_itemSort_{0}",
  /** An item's quality. */
  common_img_daojukEx: "common_img_daojukEx_{0}",
  /** The sort-background number of a quality row. */
  equip_img_itemEx: "equip_img_itemEx_{0}",
  /** The sort-background number of a quality row. */
  equip_itemSortBg: "equip_itemSortBg_{0}",
  /** The equipment quality. */
  equip_itemExSortBg: "equip_itemExSortBg_{0}",
  /** The chapter's image number; the result goes into `BigTexture`. */
  home_img_chaptImg: "home_img_chaptImg_{0}",
  /** The icon number of a menu or system row. */
  home_icon: "home_icon_{0}",
  /** The chest id. */
  shangdian_img_title: "shangdian_img_title_{0}",
  /** The goods row's icon number. */
  shangdian_icon_goodsIcon: "shangdian_icon_goodsIcon_{0}",
  /** The hero's quality. */
  hero_img_touxiangk: "hero_img_touxiangk_{0}",
  /** The buff row's colour. */
  hero_img_zhaohuan: "hero_img_zhaohuan_{0}",
  /** A hero job. */
  jinrizhufu_icon: "jinrizhufu_icon_{0}",
  /** The hero's quality (a second frame adds "_02" to the result). */
  yxpy_img_k: "yxpy_img_k_{0}",
  /** The toy skill's colour. */
  wanju_img_tc_banner: "wanju_img_tc_banner_{0}",
  /** Hero id, image number. */
  hero_maxmodel: "resources/UI/Image/Hero/hero_maxmodel_{0}_{1}.png",
  /** Hero id, image number. */
  HeroHead: "resources/UI/Image/Hero/hero_maxmodel_{0}_{1}.png",
  /** Hero id: as he comes out of his bean. */
  HeroLarge: "resources/UI/Image/HeroLarge/{0}.png",
  /** The name of a large image (chapter, goods, activity and summon backgrounds). */
  BigTexture: "resources/UI/Image/BigTexture/{0}.png",
  /** The fixed icon of rewarded-ad buttons. */
  BigAdIcon: "shangdian_btn_huang_max_shiping",
} as const;
