import { LoadType, ResultCode } from "../../base";
import { isFilmNewHere } from "../../features/film/filmAssets";
import { LoadAssetNode } from "./LoadAssetNode";

const animation = "resources/animation/123-ui-meixuan2-dabao/123-ui-meixuan2_Load.lh";

/**
 * Loads the animation behind the login window. Nobody waits for it: until it is there the window shows a picture. A new
 * player's film comes before it.
 */
export class LoginAnimNode extends LoadAssetNode<void> {
  override Execute(): void {
    if (!isFilmNewHere()) this.StartLoad(animation, false, LoadType.EngineLoad);
    this.resultCode = ResultCode.Succeed;
  }

  override Fail(): void {}
}
