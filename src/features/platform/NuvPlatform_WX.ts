/*
 * Turns the game's calls into named operations of the publisher's SDK, with the player's fields
 * renamed for it. Login and payment come back through `SdkCallFun`, where 0 is success; adverts
 * come back through `adAnswer`, where 1 means watched. Operations whose answer changes nothing go
 * through `tell`, which only logs it.
 */
import { MiniGamePlatform } from "./MiniGamePlatform";
import { type AdInfo, generateOrderNumber, type PayInfo } from "./orders";
import type { PlatformPlayerInfo } from "./PlatformPlayerInfo";

/** What players send to their friends. */
export interface ShareInfo {
  shareTitle: string;
  shareImg: string;
  shareId: string | number;
}

const rewardedVideo = "RewardedVideoAd";

/** The player, as this SDK wants to hear of him. */
const roleOf = ({ serverId, serverName, roleId, roleName, party, vip, roleLevel }: PlatformPlayerInfo) => ({
  server_id: serverId,
  server_name: serverName,
  role_id: roleId,
  role_name: roleName,
  party,
  vip,
  role_level: roleLevel,
});

/** The publisher's own mini-game. */
export class NuvPlatform_WX extends MiniGamePlatform {
  protected override readonly sdkName = "sdkIns";
  protected override readonly customerService = "OpenCustomerService";

  override Login(): void {
    // A refused login becomes result 1, upon which the base class sets `Login` to run again a
    // second later.
    this.platform.call<{ player_uid: string; session: string; ext?: string }>("Login").then(
      ({ player_uid: uid, session, ext }) => this.SdkCallFun("Login", 0, { uid, session, ext }),
      () => this.SdkCallFun("Login", 1),
    );
  }

  override EnterGame(info: PlatformPlayerInfo): void {
    this.tell("EnterGame", roleOf(info));
  }

  override CreateRole(info: PlatformPlayerInfo): void {
    this.tell("CreateRole", roleOf(info));
  }

  override Report(info: PlatformPlayerInfo): void {
    this.tell("Report", roleOf(info));
  }

  override Pay(payInfo: PayInfo): void {
    // Written into the caller's object first, because the order below reads the number from there.
    payInfo.cpOrderNo = generateOrderNumber();
    const { playerInfo, productId, productName, amount, cpOrderNo } = payInfo;
    const order = {
      ...roleOf(playerInfo),
      product_id: productId,
      product_name: productName,
      amount,
      cp_order_no: cpOrderNo,
      cp_ext: "",
    };
    this.platform.call("Pay", order).then(
      () => this.SdkCallFun("Pay", 0),
      () => this.SdkCallFun("Pay", 1),
    );
  }

  override ShowWxAd(adInfo: AdInfo): void {
    const answer = this.adAnswer(adInfo);
    // This operation takes its two outcomes as trailing callbacks. A rejected call counts as not
    // watched too, and `adAnswer` lets only the first of these answers through.
    const ends = [() => answer(true), () => answer(false)];
    this.platform.call("showWxAd", rewardedVideo, ...ends).catch(() => answer(false));
  }

  override HideWxAd(): void {
    this.tell("hideWxAd", rewardedVideo);
  }

  /** This host goes on with the music by itself. */
  override AdOverPayMusic(): void {}

  override SubscribeMessage(): void {
    this.tell("SubscribeMessage", { position: "s1", ext: "any" });
  }

  override ShareAppMessage({ shareTitle, shareImg, shareId }: ShareInfo): void {
    // The SDK takes one text of joined pairs. Each value is encoded so that its own signs cannot
    // split the text: the title "a&b" travels as `title=a%26b`.
    const pairs = Object.entries({ title: shareTitle, imageUrl: shareImg, query: shareId });
    this.tell(
      "ShareAppMessage",
      pairs.map(([name, value]) => `${name}=${encodeURIComponent(value)}`).join("&"),
    );
  }
}
