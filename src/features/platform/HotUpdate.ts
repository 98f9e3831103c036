import {
  AppInfo,
  CheckBoxData,
  CLanguage,
  GameConfig,
  LogTag,
  type PlatformData,
  ports,
  session,
  waitForAnswer,
} from "../../base";
import { httpRequest } from "../../engine";
import { GSDKInteraction } from "./GSDKInteraction";
import { Patience } from "./PhpRequest";
import { platformText } from "./PlatformData";
import { Q7Platform } from "./Q7Platform";

/** Milliseconds after which a silent service counts as one that knows of nothing newer. */
const limit = 10_000;

type Entry = Pick<PlatformData, "cdnVersion"> & { entryURL: string };

/** Tells whether newer content is out, and stops the player until the game has restarted on it. */
export class HotUpdate {
  /** `noUpdaBack` runs when there is nothing newer, or nobody can tell. */
  static checkUpdate(noUpdaBack?: () => void): void {
    console.warn(`${LogTag.Update}开始检测`);
    // Whoever is to go on waits for it.
    const answerCame = noUpdaBack && waitForAnswer(Patience);
    this.checkVersion((isNew) => {
      answerCame?.();
      console.warn(`${LogTag.Update}检测更新回调`, isNew);
      if (isNew) this.askForRestart();
      else noUpdaBack?.();
    });
  }

  /** The answer comes exactly once. Any difference counts as newer. */
  static checkVersion(checkBack: (isNew: boolean) => void): void {
    const running = readRunning();
    if (!running) {
      checkBack(false);
      return;
    }
    const current = GameConfig.GetVersion(running.entryURL, running.cdnVersion);
    console.warn(`${LogTag.Update}当前版本:`, current);
    const fail = (failure: unknown) => {
      console.error(`${LogTag.Update}更新失败`, failure);
      checkBack(false);
    };
    console.info("请求链接", running.gamePhpUrl);
    httpRequest(
      running.gamePhpUrl,
      { limit },
      (text) => {
        let newest: Entry;
        let version: string;
        try {
          newest = JSON.parse(text);
          version = GameConfig.GetVersion(newest.entryURL, newest.cdnVersion);
        } catch (error) {
          fail(error);
          return;
        }
        console.warn(`${LogTag.Update}版本:${version} ${current}`);
        checkBack(version !== current);
        if (session.platformData) session.platformData.entryURL = newest.entryURL;
      },
      fail,
    );
  }

  private static askForRestart(): void {
    // An app has its content with it: only its next start brings the newest.
    const okFun = () => (GSDKInteraction.isOpen ? Q7Platform.ExitGame() : AppInfo.Reload());
    ports.windows.OpenWin("CheckBoxView", new CheckBoxData({ desc: CLanguage.GetText("c205"), okFun }));
  }
}

/** Entry of the running content and the address that knows the newest; null when either is missing. */
function readRunning(): (Entry & { gamePhpUrl: string }) | null {
  try {
    const data = JSON.parse(platformText() ?? "null");
    return data?.gamePhpUrl && data.entryURL ? data : null;
  } catch {
    return null;
  }
}
