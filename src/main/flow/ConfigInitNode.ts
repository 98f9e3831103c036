import { CfgMgr, Func, glog, LogTag, ResultCode } from "../../base";
import { SequenceNode } from "./SequenceNode";

/** Loads the game tables. */
export class ConfigInitNode extends SequenceNode {
  protected override readonly tip = "正在初始化配表文件";

  override Execute(): void {
    glog.Log(LogTag.WinLog, "初始化ConfigInitNode开始");
    CfgMgr.Ins.LoadConfigs(new Func(this, this.loaded));
  }

  override Fail(): void {
    glog.Error("配表加载失败");
  }

  private loaded(code: ResultCode): void {
    const isLoaded = code === ResultCode.Succeed;
    glog.Log(LogTag.WinLog, isLoaded ? "初始化ConfigInitNode结束" : "初始化ConfigInitNode失败");
    this.resultCode = isLoaded ? ResultCode.Succeed : ResultCode.Fail;
  }
}
