import { CLanguage } from "../base";
import type { Condition } from "../shared/tables";
import type { MenuRow } from "../shared/tables/menus";

/**
 * What windows and widgets ask of the game's models, which this room doesn't know. The start of the game puts the
 * models' own functions here.
 */
export const uiPorts = {
  /** By its name. */
  GetMenuCon: (_uiName: string): MenuRow | undefined => undefined,
  /** What has no menu is open. */
  GetMainMenuIsOpen: (_uiName: string | undefined): boolean => true,
  /** What the player has to do before `name` unlocks. */
  GetTabTipStr: (_unlockCond: readonly Condition[] | undefined, _name: string): string =>
    CLanguage.GetText("c138"),
  /** Files that a page of the home screen shows beside its packages. */
  GetPictures: (_winName: string): readonly string[] => [],
  /** Count of a red dot by its name. */
  GetRedDotNum: (_name: string): number => 0,
};
