import { CFG, TimeUtil } from "../../base";
import { effectNumbers } from "../../shared/effectNumbers";
import { IconName } from "../../shared/icons";
import { format } from "../../shared/text";

export type Hour = "day" | "night";

/** From hour to hour it is day. */
const day = [7, 19] as const;

const picture = (name: string) => format(IconName.BigTexture, name);

/** The garden behind the level screen, by the hour. */
export const backdrops: Readonly<Record<Hour, string>> = {
  day: picture("home_bg_lan_03"),
  night: picture("home_bg_lan_02"),
};

/** What lives in the sky over it, in `effectConfig`. */
export const skyEffects: Readonly<Record<Hour, number>> = {
  day: effectNumbers.day,
  night: effectNumbers.night,
};

/** By the device's clock. */
export function hourNow(): Hour {
  const hour = TimeUtil.GetTimeDate(TimeUtil.GetLocalTime()).getHours();
  return hour >= day[0] && hour < day[1] ? "day" : "night";
}

/** The island of a chapter, by the number of its picture. */
export const island = (chaptImg: number): string => picture(format(IconName.home_img_chaptImg, chaptImg));

/** What every player sees first; his own island is known once he has signed in. */
export const homePictures = (): string[] => [
  backdrops[hourNow()],
  island(CFG.mainlineconfig[1]?.chaptImg ?? 1),
  CFG.effectConfig[skyEffects[hourNow()]].route,
];
