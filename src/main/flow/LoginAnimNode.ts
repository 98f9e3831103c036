import { LoadType, ResultCode } from "../../base";
import { LoadAssetNode } from "./LoadAssetNode";

const animation = "resources/animation/123-ui-meixuan2-dabao/123-ui-meixuan2_Load.lh";

/** Loads the animation behind the login window. Nobody waits for it: until it is there the window shows a picture. */
export class LoginAnimNode extends LoadAssetNode<void> {
  override Execute(): void {
    this.StartLoad(animation, false, LoadType.EngineLoad);
    this.resultCode = ResultCode.Succeed;
  }

  override Fail(): void {}
}
