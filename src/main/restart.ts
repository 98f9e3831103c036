import { AppInfo } from "../base";
import { showMessage } from "../engine";

/** For when a file is missing without which nobody can go on. It may be a window's or the texts: the page itself asks. */
export function askForRestart(): void {
  showMessage("游戏资源加载失败，请检查网络后重试。", "重新加载", () => AppInfo.Reload());
}

/** For when nothing can be drawn, from the start or any more. */
export function tellNoGraphics(): void {
  showMessage("无法显示游戏画面。请重新加载；若仍无效，请更新浏览器或换用其他浏览器。", "重新加载", () =>
    AppInfo.Reload(),
  );
}
