import { GSDKInteraction } from "./GSDKInteraction";
import { PlatformBase, type Result, type SdkAnswer } from "./PlatformBase";
import type { PlatformPlayerInfo } from "./PlatformPlayerInfo";
import { CommVaskuWebMsg } from "./WebMsg";

/** The publisher's own Android app: it knows who is of age. */
export class NuvPlatform_Android extends PlatformBase {
  override AntiAddiction(info: PlatformPlayerInfo): void {
    GSDKInteraction.AntiAddiction(info);
  }

  override AntiAddictionCallFun(ret: Result, { isAdult }: SdkAnswer): void {
    this.isAdult = String(ret) === "0" && isAdult === "true";
  }
}

/** The other publisher's apps. After a failed login the player tries again by himself. */
export class Pelcor_Android extends PlatformBase {
  protected override LoginMsg({ uid = "", session = "" }: SdkAnswer): CommVaskuWebMsg {
    return new CommVaskuWebMsg(uid, session);
  }

  override RepLogin(): void {}
}
