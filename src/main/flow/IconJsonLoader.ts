import { type FileEntry, glog, LoadType, ResMgr } from "../../base";
import type { IconRecord } from "../../shared/tables/files";
import { LoadAssetNode } from "./LoadAssetNode";

/** Reads the icon index: which UI package holds which image. */
export class IconJsonLoader extends LoadAssetNode<FileEntry, IconRecord[]> {
  protected override readonly tip = "正在加载FguiJson表";

  override Execute(): void {
    this.StartLoad(this.data.path, false, LoadType.EngineLoad);
  }

  protected override LoadSuccess(records: IconRecord[] | null): void {
    if (records) ResMgr.SetIcons(records);
    super.LoadSuccess(records);
  }

  override Fail(): void {
    glog.Error("FguiJson表加载失败!");
  }
}
