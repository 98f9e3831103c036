import { AppInfo } from "../base";
import { showMessage } from "../engine";

/** For when a file is missing without which nobody can go on. It may be a window's or the texts: the page itself asks. */
export function askForRestart(): void {
  showMessage("游戏资源加载失败，请检查网络后重试。", "重新加载", () => AppInfo.Reload());
}
