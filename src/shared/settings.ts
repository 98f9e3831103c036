/** Small facts that the server keeps for the player. Where there are many of a kind, a number or a word follows the name. */
export const settingNames = [
  "GuideKey",
  "OpenAnim",
  "VipTab",
  "TowerId",
  "NewCommanderRed",
  "GiftShop",
  "CarnivalGiftTab",
  "PhpLog_",
] as const;

export type SettingKey = `${(typeof settingNames)[number]}${string}`;
