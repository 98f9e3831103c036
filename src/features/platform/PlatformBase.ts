import {
  CheckBoxData,
  CheckBoxType,
  CLanguage,
  EventSystem,
  GameEvent,
  glog,
  Language,
  ports,
  StateType,
  TimeMgr,
} from "../../base";
import { page } from "../../engine";
import type { ClientText } from "../../shared/texts";
import { AddNotify_C, SoundMgr } from "../../ui";
import { LoginModel } from "../login/LoginModel";
import { loginData } from "../login/loginData";
import { GSDKInteraction } from "./GSDKInteraction";
import type { ShareInfo } from "./NuvPlatform_WX";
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
export type Result = number | string;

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

/** A host's page asks for permissions by this. */
type AskPrivacy = (
  scope: string,
  title: string,
  text: string,
  take: (record: object | null | undefined) => void,
) => void;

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

  LoginCallFun(ret: Result, arg: SdkAnswer): void {
    const { uid = "", session = "" } = arg;
    TimeMgr.clear(this, this.Login);
    if (!isSuccess(ret)) {
      this.RepLogin();
      return;
    }
    Object.assign(loginData.userData, { userId: uid, token: session });
    this.commLoginWebmsg = this.LoginMsg(arg);
    this.StartGetPhpServerLiset();
  }

  /** The platform's login, as its login service wants to see it. */
  protected LoginMsg({ uid = "", session = "", ext }: SdkAnswer): WebMsgBase {
    return new CommLoginWebMsg(uid, session, ext);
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
    this.AdOverPayMusic();
    if (isWatched(ret)) PhpManager.GetAdAward(this.platformData.adRewardURL, adPosId);
    this.AdStateChange(isWatched(ret), adPosId);
  }

  /** An advert stops the music. */
  AdOverPayMusic(): void {
    SoundMgr.RefPlayMusic();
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

  /** Hosts that have a customer service say so, and open it. */
  get hasCustomerService(): boolean {
    return false;
  }

  OpenCustomerService(): void {}
  HideWxAd(): void {}
  SubscribeMessage(): void {}
  ShareAppMessage(_shareInfo: ShareInfo): void {}

  // The game's club, on hosts that have one

  IsOpenGameClubData(): boolean {
    return page.global("getPrivacySetting") !== undefined;
  }

  /** The page asks the player first where it has to. */
  GetGameClubData(take: (record: object | null | undefined) => void): void {
    const ask = page.global<AskPrivacy>("getPrivacySetting");
    if (!ask) return;
    page.setGlobal("showCustomPopup", this.ShowCustomPopup);
    ask("scope.gameClubData", CLanguage.GetText("c422"), CLanguage.GetText("c423"), take);
  }

  /** For the page: asks for the player's consent. A tap on the text shows the host's guide to it. */
  ShowCustomPopup(okFun: () => void, cancelFun: () => void, showGuide: () => void): void {
    const question = new CheckBoxData({
      checkBoxType: CheckBoxType.CancelAndConfType,
      title: CLanguage.GetText("c425"),
      desc: CLanguage.GetText("c424"),
      descAlign: 0,
      okBtnText: CLanguage.GetText("c429"),
      cancelBtnText: CLanguage.GetText("c430"),
      okFun,
      cancelFun,
      textFun: showGuide,
    });
    ports.windows.OpenWin("CheckBoxView", question);
  }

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
