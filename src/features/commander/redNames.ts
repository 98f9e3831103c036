/** The tabs of the commanders' page, from the left. */
export const commanderTabs = ["Commander", "Equip"] as const;
export type CommanderTab = (typeof commanderTabs)[number];

/** Badge of a tab. */
export const commanderRedName = (tab: CommanderTab) => `RedDotCommander${tab}`;
