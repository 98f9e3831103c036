import { AppInfo } from "../base";
import { page, showMessage } from "../engine";

function offerRestart(text: string): void {
  // The page would soon offer the same, over this one's words.
  page.global<() => void>("endPageHelp")?.();
  showMessage(text, "重新加载", () => AppInfo.Reload());
}

/** For when a file is missing without which nobody can go on. It may be a window's or the texts: the page itself asks. */
export const askForRestart = (): void => offerRestart("游戏资源加载失败，请检查网络后重试。");

/** For when nothing can be drawn, from the start or any more. */
export const tellNoGraphics = (): void =>
  offerRestart("无法显示游戏画面。请重新加载；若仍无效，请更新浏览器或换用其他浏览器。");
