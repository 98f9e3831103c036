import { LoadType } from "../../base";
import { LoadAssetNode } from "./LoadAssetNode";

/** Loads the animation behind the login window. */
export class LoginAnimNode extends LoadAssetNode<void> {
  override Execute(): void {
    this.StartLoad(
      "resources/animation/123-ui-meixuan2-dabao/123-ui-meixuan2_Load.lh",
      false,
      LoadType.EngineLoad,
    );
  }

  override Fail(): void {}
}
