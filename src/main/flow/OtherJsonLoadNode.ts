import { CfgMgr, type FileEntry, glog, LoadType, ResultCode } from "../../base";
import type { SideFiles } from "../../shared/tables/files";
import { LoadAssetNode } from "./LoadAssetNode";

/** Reads a data file and registers what it holds; the file itself is dropped when the flow ends. */
export class OtherJsonLoadNode extends LoadAssetNode<FileEntry<keyof SideFiles>, SideFiles[keyof SideFiles]> {
  protected override readonly tip = "正在获取服务器链表";

  override Execute(): void {
    this.StartLoad(this.data.path, true, LoadType.EngineLoad);
  }

  protected override LoadSuccess(content: SideFiles[keyof SideFiles] | null): void {
    const isNew = content !== null && CfgMgr.Ins.AddConfig(this.data.key, content);
    this.resultCode = isNew ? ResultCode.Succeed : ResultCode.Fail;
  }

  override Fail(): void {
    glog.Error(`${this.data.key}初始化失败`);
  }
}
