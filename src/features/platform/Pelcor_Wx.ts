/*
 * Serves the game through an SDK with operations and field names of its own, on top of the lookup
 * and logging of `MiniGamePlatform`. `Init` finds the SDK, starts it and then asks what the host's
 * menu shares. Login, adverts and text checks turn the SDK's replies into the game's results, and
 * a rejected call counts as a failure in each of them. The subclass at the end changes only the
 * SDK's global name and the menu.
 */
import { glog, TimeMgr } from "../../base";
import { page } from "../../engine";
import { MiniGamePlatform } from "./MiniGamePlatform";
import { type AdInfo, generateOrderNumber, type PayInfo } from "./orders";
import type { SdkAnswer } from "./PlatformBase";
import type { PlatformPlayerInfo } from "./PlatformPlayerInfo";
import type { SecCheckType } from "./Q7Platform";
import { CommVaskuWebMsg } from "./WebMsg";

const roleOf = ({ serverId, serverName, roleId, roleName }: PlatformPlayerInfo) => ({
  serverId,
  serverName,
  roleId,
  roleName,
});

/** The other publisher's mini-game. */
export class Pelcor_Wx extends MiniGamePlatform {
  /**
   * The wide type lets a subclass name another global. Without it the field would have the literal
   * type "sdkIns", and an override with another text would not compile.
   */
  protected override readonly sdkName: string = "sdkIns";
  protected override readonly customerService = "openCustomerService";

  override Init(): void {
    // Has to come first: until then `platform` wraps no SDK, and the calls below would not reach
    // the one on the page.
    super.Init();
    this.tell("init");
    this.InitShader();
  }

  /** What the host's own menu shares. */
  protected InitShader(): void {
    this.platform.call<{ title: string; imgurl: string; imgid: string }>("getShareConf").then(
      ({ title, imgurl, imgid }) => {
        // The three globals are set together once the answer is there. A rejected call leaves them
        // as they were.
        page.setGlobal("wxtitle", title);
        page.setGlobal("wximgurl", imgurl);
        page.setGlobal("wxpath", `/pages/${imgid}/index`);
      },
      () => {},
    );
  }

  override Login(): void {
    // Drops a retry that `RepLogin` may have set, so that a login started in the meantime is not
    // followed by a second one.
    TimeMgr.clear(this, this.Login);
    this.platform.call<{ uid: string; sign: string }>("login").then(
      ({ uid, sign }) => this.SdkCallFun("Login", 0, { uid, session: sign }),
      (error) => {
        this.logFailure("login", error);
        this.SdkCallFun("Login", 1);
      },
    );
  }

  /**
   * The `session` here is the SDK's `sign`, which `Login` has passed on under that name.
   */
  protected override LoginMsg({ uid = "", session = "" }: SdkAnswer): CommVaskuWebMsg {
    return new CommVaskuWebMsg(uid, session);
  }

  override EnterGame(info: PlatformPlayerInfo): void {
    this.tell("enterGame", roleOf(info));
  }

  override CreateRole(info: PlatformPlayerInfo): void {
    this.tell("roleCreate", roleOf(info));
  }

  override Report(info: PlatformPlayerInfo): void {
    this.tell("roleUp", { ...roleOf(info), roleLevel: info.roleLevel });
  }

  override Pay(payInfo: PayInfo): void {
    payInfo.cpOrderNo = generateOrderNumber();
    const { playerInfo, productId, productName, productDes, amount, cpExt } = payInfo;
    // The answer is only logged and does not go to `SdkCallFun`, so `PayCallFun` does not run for
    // it.
    this.tell("pay", {
      ...roleOf(playerInfo),
      productId,
      productName,
      productDesc: productDes,
      vipLevel: playerInfo.vip,
      roleLevel: playerInfo.roleLevel,
      amount,
      attach: cpExt,
      cburl: "",
    });
  }

  override ShowWxAd(adInfo: AdInfo): void {
    const { playerInfo, adPosId } = adInfo;
    const answer = this.adAnswer(adInfo);
    // An advert is ordered in the form of a purchase: its id stands in for the product and the
    // amount is 0.
    const request = {
      ...roleOf(playerInfo),
      roleLevel: playerInfo.roleLevel,
      vipLevel: playerInfo.vip,
      amount: 0,
      cburl: "",
      attach: "",
      productId: adPosId,
      productName: "",
      productDesc: "",
    };
    this.platform.call<{ isEnded: number }>("showRewardedVideoAd", request).then(
      ({ isEnded }) => answer(isEnded === 1),
      () => answer(false),
    );
  }

  /** A text that nobody could check does not pass. */
  override MsgSecCheck(
    scene: SecCheckType,
    info: PlatformPlayerInfo,
    content: string,
    checkFun: (isClean: boolean) => void,
  ): void {
    this.platform.call<{ pass: number }>("msgSecCheck", { scene, content, ...roleOf(info) }).then(
      ({ pass }) => checkFun(pass === 1),
      (error) => {
        glog.Error("内容检测失败", error);
        checkFun(false);
      },
    );
  }
}

/** The same in another host, whose menu shares nothing. */
export class QQGame extends Pelcor_Wx {
  protected override readonly sdkName = "vqsdk";

  /**
   * `Init` still calls this. The empty body keeps `getShareConf` from being asked and the globals
   * from being set.
   */
  protected override InitShader(): void {}
}
