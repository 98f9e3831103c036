import { WinConfig } from "../../ui";
import { CommModel } from "../common/CommModel";
import { pages } from "./tabs";

/** Whether the page of a tab is built. */
export const hasPage = (tab: number): boolean => pages[tab] in WinConfig;

/** Whether there is a screen behind a menu. */
export function hasScreen(uiname: string): boolean {
  const { openUIName = uiname, openUIArg } = CommModel.Ins.GetMenuCon(uiname) ?? {};
  if (openUIName !== "MainView") return openUIName in WinConfig;
  const [tab, part] = openUIArg as number[];
  return hasPage(tab) && (part === undefined || uiname in WinConfig);
}
