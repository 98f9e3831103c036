import { ResultCode } from "../../base";
import { Q7MinGame } from "../../features/platform/MinGamePf";
import { LoadAssetNode } from "./LoadAssetNode";

/** Has the mini-game host fetch one of its sub-packages, by name. */
export class LoadSubPackage extends LoadAssetNode<string> {
  protected override readonly tip = "正在加载分包资源";

  override Execute(): void {
    Q7MinGame.loadSubPackage(
      this.data,
      () => {
        this.resultCode = ResultCode.Succeed;
      },
      () => {
        this.resultCode = ResultCode.Fail;
      },
    );
  }
}
