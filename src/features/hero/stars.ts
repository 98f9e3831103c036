import { type UiComponent, type UiList, UiLoader } from "../../engine";
import { GetImageUrl } from "../../ui";

const perTier = 5;

/** Up to five stars; every further five have another colour. */
export function starLook(star: number): { tier: number; count: number } {
  const tier = Math.ceil(star / perTier) - 1;
  return { tier, count: star - tier * perTier };
}

/** Fills a list of stars; none for 0. */
export function showStars(list: UiList, star: number): void {
  const { tier, count } = starLook(star);
  list.visible = star > 0;
  if (star === 0) return;
  list.numItems = count;
  for (const child of list.children) {
    (child as UiComponent).child("HeroStar", UiLoader).url = GetImageUrl(`hero_img_star${tier}`) ?? "";
  }
}
