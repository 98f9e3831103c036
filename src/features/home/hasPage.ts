import { WinConfig } from "../../ui";
import { pages } from "./tabs";

/** Whether the page of a tab is built. */
export const hasPage = (tab: number): boolean => pages[tab] in WinConfig;
