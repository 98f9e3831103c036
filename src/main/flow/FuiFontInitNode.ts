import { AppInfo, Device, LoadType, ResultCode } from "../../base";
import { fontMap, helpingFonts, loader } from "../../engine";
import { format } from "../../shared/text";
import { LoadAssetNode } from "./LoadAssetNode";

const WebFont = "WebFont";
const AndroidAndIosFont = "AndroidAndIosFont";

/** Loads the font of the first screens. A missing one is replaced by the page's own: the step never fails. */
export class FuiFontInitNode extends LoadAssetNode<void> {
  protected override readonly tip = "正在初始化字体";
  private static fonts: Record<string, string> | null = null;

  /** Font file by the name that layouts use. */
  static get fontToGUid(): Record<string, string> {
    if (!this.fonts) {
      const folder = isPhone() ? AndroidAndIosFont : WebFont;
      this.fonts = {
        TITLE: format("resources/fonts/{0}/TITLE.ttf", folder),
        HYlinLiangHei: format("resources/fonts/{0}/HYlinLiangHei.ttf", folder),
      };
    }
    return this.fonts;
  }

  override Execute(): void {
    Object.assign(fontMap, FuiFontInitNode.fontToGUid);
    // The game's further characters come with the home screen, and then those that only players use.
    helpingFonts.push(...["GAME", "COMMON"].map((name) => format("resources/fonts/WebFont/{0}.ttf", name)));
    this.StartLoad(FuiFontInitNode.fontToGUid.TITLE!, false, LoadType.EngineLoad);
  }

  protected override LoadSuccess(): void {
    if (isPhone()) this.shareWithWebPaths();
    this.resultCode = ResultCode.Succeed;
  }

  /** The engine's default font is named by its address on pages. */
  private shareWithWebPaths(): void {
    for (const path of Object.values(FuiFontInitNode.fontToGUid)) {
      const font = loader.getRes(path);
      if (font) loader.cacheRes(path.replace(AndroidAndIosFont, WebFont), font);
    }
  }
}

const isPhone = () => AppInfo.GetDevType() !== Device.WebAndMinGame;
