import type { SdkAnswer } from "./PlatformBase";

/** The bridge to the publisher's SDK in a phone's shell. It is still to be built; pages have none. */
export const GSDKInteraction = {
  /** There is an SDK on the other side. */
  isOpen: false,
  /** Takes every answer of the SDK. */
  sdkCallFun: (_callType: string, _ret: number | string, _arg?: SdkAnswer): void => {},

  Init(): void {},
  InitPlatformSDK(): void {},
  GetPfInfo: (): string => "",
  GetSDKType: (): number | null => null,
  Login(): void {},
  ChangeAccout(): void {},
  LoginOut(): void {},
  ExitGame(): void {},
  Pay(_payInfo: object): void {},
  PlayAd(_adInfo: object): void {},
  UploadPlayInfo(_info: object): void {},
};
