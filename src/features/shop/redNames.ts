/** What the tabs of the shop show, from the left. */
export const shopTabs = ["Lottery", "TeHuiShop", "MainShop", "ExchangeShop"] as const;
export type ShopTab = (typeof shopTabs)[number];

/** Badge of a tab. */
export const tabRedName = (tab: ShopTab) => `RedDotShop${tab}`;
