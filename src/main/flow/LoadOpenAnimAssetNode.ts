import { LoadType, LocalCache, ResultCode } from "../../base";
import { openAnimAsset } from "../../features/login/openAnimAsset";
import { SliceNode } from "./LoadAssetNode";

/** Loads the opening film, unless this device has seen it. The game starts without it as well: it never fails. */
export class LoadOpenAnimAssetNode extends SliceNode {
  override Execute(): void {
    if (LocalCache.GetItemNoPlayId("isPlayAnim") === "1") this.resultCode = ResultCode.Succeed;
    else this.StartLoad(openAnimAsset, false, LoadType.EngineLoad);
  }

  protected override LoadSuccess(): void {
    this.resultCode = ResultCode.Succeed;
  }

  protected override loadProgress(share: number): void {
    this.ShowSlice(share, "正在预加载资源");
  }
}
