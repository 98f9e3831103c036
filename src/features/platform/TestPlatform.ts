import { CheckBoxData, CheckBoxType, ports, StateType } from "../../base";
import { CommModel } from "../common/CommModel";
import { deviceCache } from "../login/deviceCache";
import { LoginModel } from "../login/LoginModel";
import { loginData } from "../login/loginData";
import type { AdInfo, PayInfo } from "./orders";
import { PlatformBase } from "./PlatformBase";

/** No platform at all: accounts are typed in, and developer commands stand in for payments and adverts. */
export class TestPlatform extends PlatformBase {
  override Init(): void {
    // The game's own server tells its news, and asks the players.
    Object.assign(this.platformData, {
      loginAPI: "/login",
      pfname: "local",
      noticeNumURL: "/login/noticeNum",
      noticeURL: "/login/notices",
    });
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

  /** Tells what would be paid. Nobody pays anything here, and the goods come all the same. */
  override Pay({ productId, productName, amount }: PayInfo): void {
    const question = new CheckBoxData({
      checkBoxType: CheckBoxType.CancelAndConfType,
      title: "试玩支付",
      desc: `${productName}\n￥${Number(amount) / 100}\n\n这里是试玩服，不会真的扣钱。`,
      okBtnText: "支 付",
      cancelBtnText: "取 消",
      okFun: () => CommModel.Ins.SendGM(`@recharge ${productId}`),
    });
    ports.windows.OpenWin("CheckBoxView", question);
  }

  override ShowWxAd({ adPosId }: AdInfo): void {
    CommModel.Ins.SendGM(`@award 10 ${adPosId} 1`);
  }

  override SkipAd(adInfo: AdInfo): void {
    this.ShowWxAd(adInfo);
  }
}
