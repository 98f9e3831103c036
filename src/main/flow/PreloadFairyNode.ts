import { CfgMgr, glog, type LoadType, ResultCode } from "../../base";
import type { PreloadConfig } from "../../shared/tables/files";
import { SliceNode } from "./LoadAssetNode";

type ListKey = "preloadAssetsFui" | "preloadAssetsEngine";

/** Loads one list of the preload file; its assets stay for the whole run. */
export class PreloadFairyNode extends SliceNode<[list: ListKey, loadType: LoadType]> {
  override Execute(): void {
    const [key, loadType] = this.data;
    const files: PreloadConfig | null = CfgMgr.Ins.Find("proloadConfig");
    const list = files?.[key];
    if (list?.length) this.StartLoad(list, false, loadType);
    else this.resultCode = ResultCode.Succeed;
  }

  override Fail(): void {
    glog.Error("PreloadNode初始化失败");
  }

  protected override loadProgress(share: number): void {
    this.ShowSlice(share, "正在预加载资源");
  }
}
