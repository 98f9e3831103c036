import { LoadType } from "../../base";
import { LoadAssetNode } from "./LoadAssetNode";

/** Loads the animation behind the login window. */
export class LoginAnimNode extends LoadAssetNode<void> {
  static readonly address = "resources/animation/123-ui-meixuan2-dabao/123-ui-meixuan2_Load.lh";

  override Execute(): void {
    this.StartLoad(LoginAnimNode.address, false, LoadType.EngineLoad);
  }

  override Fail(): void {}
}
