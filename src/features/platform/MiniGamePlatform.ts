import { glog } from "../../base";
import { page } from "../../engine";
import { HostSdk } from "./HostSdk";
import type { AdInfo } from "./orders";
import { PlatformBase } from "./PlatformBase";

/** What a host's SDK answers when an operation fails. */
interface Failure {
  errcode?: number;
  errmsg?: string;
}

/** A mini-game in a host app. The page has put the publisher's SDK under a global name before the game starts. */
export abstract class MiniGamePlatform extends PlatformBase {
  protected abstract readonly sdkName: string;
  protected abstract readonly customerService: string;
  protected platform = new HostSdk(undefined);

  override Init(): void {
    const sdk = page.global<object>(this.sdkName);
    if (!sdk) glog.Error("平台SDK不存在", this.sdkName);
    this.platform = new HostSdk(sdk);
  }

  /** For operations whose answer changes nothing. */
  protected tell(name: string, ...args: unknown[]): void {
    this.platform.call(name, ...args).then(
      (answer) => glog.Log("SDK", name, answer),
      (error) => this.logFailure(name, error),
    );
  }

  protected logFailure(name: string, { errcode, errmsg, ...error }: Failure): void {
    glog.Log("SDK失败", name, errcode ?? "", errmsg ?? String(error));
  }

  /** Whether an advert was seen to its end, told once. */
  protected adAnswer({ adPosId }: AdInfo): (isWatched: boolean) => void {
    let isTold = false;
    return (isWatched) => {
      if (!isTold) this.AdCallFun(isWatched ? 1 : 0, { adPosId });
      isTold = true;
    };
  }

  override get hasCustomerService(): boolean {
    return this.platform.has(this.customerService);
  }

  override OpenCustomerService(): void {
    this.tell(this.customerService);
  }
}
