import { AppInfo, Device, glog } from "../../base";
import { page } from "../../engine";
import type { AdInfo, PayInfo } from "./orders";
import type { SdkAnswer } from "./PlatformBase";
import type { PlatformPlayerInfo } from "./PlatformPlayerInfo";

/** A class of the app that a phone's shell has opened for the page. */
export interface NativeBridge {
  /** Answers at once. */
  call(name: string, arg?: string): unknown;
  /** Answers by texts, later and as often as there is something to tell. */
  callWithBack(answer: (text: unknown) => void, name: string, arg?: string): void;
}

/** What a phone's shell offers to the page under the name "openBridge". */
export type OpenBridge = (className: string) => NativeBridge;

type Answer = SdkAnswer & { callType: string; callRet: number | string };

/** Functions of the app's class that may take a record: on iOS their names end in a colon. */
type Taking = "Pay" | "ExitGame" | "AntiAddiction" | "UploadPlayInfo" | "PlayAd";

/** The way to the publisher's SDK, which lives in a phone's app. Where there is no such app nothing happens. */
export class GSDKInteraction {
  static bridge: NativeBridge | null = null;
  static isIos?: boolean;
  /** Takes every answer of the SDK. */
  static sdkCallFun: (callType: string, ret: number | string, arg?: SdkAnswer) => void = () => {};

  /** There is an SDK on the other side. */
  static get isOpen(): boolean {
    return this.bridge !== null;
  }

  static Init(): void {
    const device = AppInfo.GetDevType();
    const open = page.global<OpenBridge>("openBridge");
    if (!open || device === Device.WebAndMinGame) return;
    this.isIos = device === Device.Ios;
    this.bridge = open(this.isIos ? "JSBridge" : "demo.JSBridge");
  }

  /** From now on the SDK tells what comes of calls that have no answer of their own, and how the network is. */
  static InitPlatformSDK(): void {
    this.bridge?.callWithBack(this.ExePCallBack, "InitPlatformSDK");
    const tell = (isConnected: unknown) =>
      page.global<(state: object) => void>("onNetworkStatusChange")?.({ isConnected });
    this.bridge?.callWithBack(tell, "RegisterNetworkCallBack");
  }

  static readonly ExePCallBack = (text: unknown): void => {
    let answer: Answer;
    try {
      answer = JSON.parse(String(text));
    } catch {
      // The text may hold the player's token.
      glog.Error("SDK返回数据无法读取");
      return;
    }
    GSDKInteraction.sdkCallFun(answer.callType, answer.callRet, answer);
  };

  /** What the app knows of its platform, as JSON text. */
  static GetPfInfo(): string {
    return String(this.bridge?.call("GetPfInfo") ?? "");
  }

  static GetSDKType(): number | null {
    try {
      return (this.bridge?.call("GetSDKType") as number | undefined) ?? null;
    } catch (error) {
      glog.Error("GetSDKType", error);
      return null;
    }
  }

  static Login(): void {
    this.bridge?.call("Login");
  }

  static ChangeAccout(): void {
    this.bridge?.call("ChangeAccout");
  }

  static LoginOut(): void {
    this.bridge?.call("LoginOut");
  }

  static ExitGame(): void {
    this.bridge?.call(this.named("ExitGame"));
  }

  static Pay(payInfo: PayInfo): void {
    this.bridge?.call(this.named("Pay"), JSON.stringify(payInfo));
  }

  static UploadPlayInfo(info: PlatformPlayerInfo): void {
    this.bridge?.call(this.named("UploadPlayInfo"), JSON.stringify(info));
  }

  static AntiAddiction(info: PlatformPlayerInfo): void {
    this.bridge?.callWithBack(this.ExePCallBack, this.named("AntiAddiction"), JSON.stringify(info));
  }

  static PlayAd(adInfo: AdInfo): void {
    this.bridge?.callWithBack(this.ExePCallBack, this.named("PlayAd"), JSON.stringify(adInfo));
  }

  static CopyTxt(text: string): void {
    this.bridge?.call("CopyTxt", text);
  }

  /** Starts the watch over the network. */
  static RegisterNetwork(): void {
    this.bridge?.call("RegisterNetwork");
  }

  private static named(name: Taking): string {
    return this.isIos ? `${name}:` : name;
  }
}
