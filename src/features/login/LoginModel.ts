import { AppInfo, CLanguage, Device, Singleton } from "../../base";
import { AddNotify_C } from "../../ui";
import { GSdk } from "../platform/GSdk";
import { PhpRequest } from "../platform/PhpRequest";
import { IsTestPlatform, Q7Platform } from "../platform/Q7Platform";
import { PhpLoginMsg } from "../platform/WebMsg";
import { deviceCache } from "./deviceCache";
import { LocalServerModel } from "./LocalServerModel";
import { loginData } from "./loginData";
import type { PhpLoginData } from "./records";
import { ServerState } from "./ServerState";
import { SocketLogin } from "./SocketLogin";

/**
 * Takes the player into the game. The platform's account leads to a server (`ServerLists`), the login service lets the
 * account onto it, and the socket signs in there (`SocketLogin`). Nothing is cleared when the game returns to the login.
 */
export class LoginModel extends SocketLogin {
  /** Developer switch of the test platform. */
  static AutoLoginGame = false;

  private webLogin: PhpRequest<PhpLoginData> | null = null;

  static get Ins(): LoginModel {
    return Singleton(LoginModel);
  }

  override OnInitCache(): void {
    if (IsTestPlatform()) this.userData.userAccount = deviceCache.get<string>("PlayerAcc") ?? "";
  }

  override Clear(): void {}

  override RestData(): void {
    super.RestData();
    this.webLogin?.Cancel();
    // What is reported from now on is about nobody yet.
    loginData.phpLoginData = null;
    if (!IsTestPlatform()) this.userData.userAccount = "";
  }

  protected override GiveUp(): void {
    this.webLogin?.Cancel();
    super.GiveUp();
  }

  PhpLogin(serverId: number, serverName: string): void {
    if (IsTestPlatform()) {
      this.ConnectLocal(serverId);
      return;
    }
    this.ShowWait();
    this.webLogin?.Cancel();
    this.webLogin = new PhpRequest<PhpLoginData>({
      url: Q7Platform.platformData.loginURL,
      message: new PhpLoginMsg(serverId),
      addParm: this.phpRecommendServerData?.params,
      isRepeated: true,
      answered: (data) => this.SPhpLogin(data, serverName),
      failed: () => this.ShowEnterBtn(),
    });
  }

  private SPhpLogin(data: PhpLoginData, serverName: string): void {
    loginData.phpLoginData = data;
    // Reports name the account.
    this.userData.userAccount = data.user ?? "";
    if (Number(data.isnew) === 1) GSdk.RegSuccess();
    if (!this.CheckAccCanLogin()) {
      this.ShowEnterBtn();
      return;
    }
    const { userData } = this;
    userData.userPwd = data.pwd ?? "";
    Object.assign(userData.serverData, {
      serverId: Number(data.serverid),
      serverName,
      serverIP: addressOf(data.srvaddr ?? "", AppInfo.SSl()),
      port: data.srvport,
    });
    this.ConnectGateway();
  }

  /** Tells the player when the account may not enter. */
  CheckAccCanLogin(): boolean {
    const reason = this.refusal();
    if (reason) AddNotify_C(reason);
    return !reason;
  }

  private refusal(): string | null {
    const { isBan, login_limit, msg, server_status } = loginData.phpLoginData ?? {};
    if (Number(isBan) === 1) return CLanguage.GetText("c6");
    if (login_limit !== undefined) return msg || CLanguage.GetText("c298");
    const isClosed = String(server_status) === ServerState.OmmServer && !this.IsWhiteList;
    return isClosed ? CLanguage.GetText("c7") : null;
  }

  get IsWhiteList(): boolean {
    return Number(loginData.phpLoginData?.isWhiteList) === 1;
  }

  /** The test platform's list has all that a connection needs. */
  private ConnectLocal(serverId: number): void {
    const row = LocalServerModel.Ins.GetServerData(serverId);
    if (!row) {
      AddNotify_C(CLanguage.GetText("c3"));
      return;
    }
    const [, host, port, , isSecure] = row;
    Object.assign(this.userData.serverData, { serverIP: addressOf(host, isSecure === 1), port });
    this.ConnectGateway();
    LocalServerModel.Ins.AddLastServer(serverId);
  }

  protected get isAutoLogin(): boolean {
    const isHostPage = AppInfo.GetDevType() === Device.WebAndMinGame && !IsTestPlatform();
    return LoginModel.AutoLoginGame || isHostPage;
  }
}

const addressOf = (host: string, isSecure: boolean) => `${isSecure ? "wss" : "ws"}://${host}`;
