import { CLanguage, EventSystem, GameEvent, glog, Language, ports, StateType, TimeMgr } from "../../base";
import type { ClientText } from "../../shared/texts";
import { AddNotify_C, SoundMgr } from "../../ui";
import { LoginModel } from "../login/LoginModel";
import { loginData } from "../login/loginData";
import { GSDKInteraction } from "./GSDKInteraction";
import { type AdInfo, generateOrderNumber, type PayInfo } from "./orders";
import { PhpManager } from "./PhpManager";
import type { PlatformData } from "./PlatformData";
import { type PlatformPlayerInfo, UploadInfoType } from "./PlatformPlayerInfo";
import { LoginKind, type PlatformType, type SecCheckType } from "./Q7Platform";
import { CommLoginWebMsg, type WebMsgBase } from "./WebMsg";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** Whether an advert was watched to its end, and the id of its award. */
    Event_AdState: [isWatched: boolean, adId: string];
  }
}

/** Results may come as texts. */
type Result = number | string;

/** What comes with an answer of the platform's SDK. */
export interface SdkAnswer {
  uid?: string;
  session?: string;
  ext?: string;
  adPosId?: string;
  isAdult?: string;
  /** "yes": the player has to log in on the platform again. */
  needRelogin?: string;
}

const isSuccess = (ret: Result) => String(ret) === "0";
/** Of an advert: every other result means that it was not seen to its end. */
const isWatched = (ret: Result) => String(ret) === "1";

type Taker = (platform: PlatformBase, ret: Result, arg: SdkAnswer) => void;

/** Who takes the SDK's answers, by their call type. */
const takers = new Map<string, Taker>([
  ["Init", (platform, ret) => platform.InitCallFun(ret)],
  [
    "Login",
    (platform, ret, arg) => {
      platform.isSDKLogin = isSuccess(ret);
      platform.LoginCallFun(ret, arg);
    },
  ],
  ["Ad", (platform, ret, arg) => platform.AdCallFun(ret, arg)],
  ["AntiAddiction", (platform, ret, arg) => platform.AntiAddictionCallFun(ret, arg)],
  ["Pay", (platform, ret) => platform.PayCallFun(ret)],
  ["LoginOut", (platform, ret, arg) => platform.LoginOutCallFun(ret, arg)],
  ["ChangeAccout", (platform, ret, arg) => platform.ChangeAccoutCallFun(ret, arg)],
]);

/**
 * The platform that this run plays on, as the publisher's SDK in a phone's shell offers it. Other platforms replace
 * what they do differently. The SDK answers through `SdkCallFun`, sooner or later or never.
 */
export class PlatformBase {
  isAdult = true;
  /** The player has logged in on the platform. */
  isSDKLogin = false;
  /** The platform's login, for the login service; asked with again after a failure. */
  protected commLoginWebmsg: WebMsgBase | undefined;

  constructor(
    readonly platformType: PlatformType,
    readonly platformData: PlatformData,
  ) {}

  Init(): void {
    GSDKInteraction.sdkCallFun = (callType, ret, arg) => this.SdkCallFun(callType, ret, arg);
    GSDKInteraction.InitPlatformSDK();
  }

  SdkCallFun(callType: string, ret: Result, arg: SdkAnswer = {}): void {
    takers.get(callType)?.(this, ret, arg);
  }

  InitCallFun(ret: Result): void {
    glog.Log("SDK初始化", ret);
  }

  // The player's account

  Login(_acc?: string, _pwd?: string): void {
    GSDKInteraction.Login();
  }

  LoginCallFun(ret: Result, { uid = "", session = "", ext }: SdkAnswer): void {
    TimeMgr.clear(this, this.Login);
    if (!isSuccess(ret)) {
      this.RepLogin();
      return;
    }
    Object.assign(loginData.userData, { userId: uid, token: session });
    this.commLoginWebmsg = new CommLoginWebMsg(uid, session, ext);
    this.StartGetPhpServerLiset();
  }

  StartGetPhpServerLiset(): void {
    LoginModel.Ins.GetPhpServerLiset(this.platformData.lastServerListURL, this.commLoginWebmsg);
  }

  RepLogin(): void {
    TimeMgr.onceSec(1, this, this.Login);
  }

  /** Where no SDK answers, the game itself goes back to its login. */
  LoginOut(): void {
    if (GSDKInteraction.isOpen) {
      GSDKInteraction.LoginOut();
      return;
    }
    this.isSDKLogin = false;
    ports.states.changeState(StateType.Login);
  }

  LoginOutCallFun(ret: Result, { needRelogin }: SdkAnswer): void {
    if (!isSuccess(ret)) {
      AddNotify_C(Language.GetStr("l152"));
      return;
    }
    this.isSDKLogin = false;
    ports.states.changeState(StateType.Login, [undefined, needRelogin]);
  }

  ChangeAccout(): void {
    GSDKInteraction.ChangeAccout();
  }

  /** The answer holds the new account, which goes on to the servers once the login window is open. */
  ChangeAccoutCallFun(ret: Result, arg: SdkAnswer): void {
    if (!isSuccess(ret)) {
      AddNotify_C(Language.GetStr("l153"));
      return;
    }
    const goOn = () => this.LoginCallFun(ret, arg);
    ports.states.changeState(StateType.Login, [LoginKind.ChangeAcc, arg.needRelogin], goOn);
  }

  ExitGame(): void {
    GSDKInteraction.ExitGame();
  }

  // What the platform wants to know

  EnterGame(info: PlatformPlayerInfo): void {
    this.upload(info, UploadInfoType.EnterGameView);
    this.AntiAddiction(info);
  }

  SelectServer(info: PlatformPlayerInfo): void {
    this.upload(info, UploadInfoType.LoginServer);
  }

  CreateRole(info: PlatformPlayerInfo): void {
    this.upload(info, UploadInfoType.CreateRoleInfo);
  }

  Report(info: PlatformPlayerInfo): void {
    this.upload(info, UploadInfoType.RoleUpLevel);
  }

  AntiAddiction(_info: PlatformPlayerInfo): void {}
  AntiAddictionCallFun(_ret: Result, _arg: SdkAnswer): void {}

  // Payments and adverts

  Pay(payInfo: PayInfo): void {
    payInfo.cpOrderNo = generateOrderNumber();
    GSDKInteraction.Pay(payInfo);
  }

  /** The goods come from the game server. */
  PayCallFun(ret: Result): void {
    if (isSuccess(ret)) AddNotify_C(Language.GetStr("l154"));
  }

  ShowWxAd(adInfo: AdInfo): void {
    GSDKInteraction.PlayAd(adInfo);
  }

  /** The award of an advert that the player need not watch. */
  SkipAd({ adPosId }: AdInfo): void {
    this.AdCallFun(1, { adPosId });
  }

  AdCallFun(ret: Result, { adPosId = "" }: SdkAnswer): void {
    // An advert stops the music.
    SoundMgr.RefPlayMusic();
    if (isWatched(ret)) PhpManager.GetAdAward(this.platformData.adRewardURL, adPosId);
    this.AdStateChange(isWatched(ret), adPosId);
  }

  AdStateChange(success: boolean, adId: string): void {
    EventSystem.DispatchEvent(GameEvent.Event_AdState, [success, adId]);
  }

  // Others

  /** Hosts with a check of their own say whether a text is clean. */
  MsgSecCheck(
    _type: SecCheckType,
    _info: PlatformPlayerInfo,
    _content: string,
    checkFun: (isClean: boolean) => void,
  ): void {
    checkFun(true);
  }

  OpenCustomerService(): void {}

  /** Tells the player what the login service refused. */
  ShowErrorTips(code: number): void {
    const text = code >= 1 && code <= 5 ? CLanguage.GetText(`c${code}` as ClientText) : "";
    AddNotify_C(text || `未知错误${code}`);
    if (text) glog.Error(`php请求${text}`);
    else glog.Error("php请求未知错误", code);
  }

  private upload(info: PlatformPlayerInfo, kind: UploadInfoType): void {
    info.uploadInfoType = kind;
    GSDKInteraction.UploadPlayInfo(info);
  }
}
