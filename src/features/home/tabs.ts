/** Pages of the home screen by tab: level screen, commanders, heroes, challenges, shop. */
export const pages = [
  "MainLevelView",
  "CommanderMainView",
  "MainHeroView",
  "ChallengeMainView",
  "ShopView",
] as const;

/** Tabs from the left edge of the bar to the right. */
export const barOrder: readonly number[] = [4, 2, 0, 1, 3];

/** Width of a tab's button. The chosen one is wider, and those behind it make room. */
export const buttonWidth = 130;
export const extraWidth = 100;

/** Left edge of the button in that place of the bar while the button in another one is the wide one. */
export const leftOf = (place: number, chosen: number): number =>
  place * buttonWidth + (place > chosen ? extraWidth : 0);
