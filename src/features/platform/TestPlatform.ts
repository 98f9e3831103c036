import { ports, StateType } from "../../base";
import { CommModel } from "../common/CommModel";
import { deviceCache } from "../login/deviceCache";
import { LoginModel } from "../login/LoginModel";
import { loginData } from "../login/loginData";
import type { AdInfo, PayInfo } from "./orders";
import { PlatformBase } from "./PlatformBase";

/** No platform at all: accounts are typed in, and developer commands stand in for payments and adverts. */
export class TestPlatform extends PlatformBase {
  override Init(): void {
    this.SdkCallFun("Init", 0);
  }

  override Login(userAccount: string, userPwd: string): void {
    Object.assign(loginData.userData, { userAccount, userPwd });
    deviceCache.set("PlayerAcc", userAccount);
    this.SdkCallFun("Login", 0);
  }

  override LoginCallFun(): void {
    LoginModel.Ins.GetPhpServerLiset();
  }

  override LoginOut(): void {
    ports.states.changeState(StateType.Login);
  }

  override EnterGame(): void {}
  override CreateRole(): void {}
  override Report(): void {}

  override Pay({ productId }: PayInfo): void {
    CommModel.Ins.SendGM(`@recharge ${productId}`);
  }

  override ShowWxAd({ adPosId }: AdInfo): void {
    CommModel.Ins.SendGM(`@award 10 ${adPosId} 1`);
  }

  override SkipAd(adInfo: AdInfo): void {
    this.ShowWxAd(adInfo);
  }
}
