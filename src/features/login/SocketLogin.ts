import { CLanguage, GameEvent, GameModelEntry, glog, Language, ports, StateType, TimeMgr } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { login } from "../../net/schema/schema.js";
import { AddNotify_C } from "../../ui";
import { GSdk } from "../platform/GSdk";
import { IsTestPlatform, Q7Platform } from "../platform/Q7Platform";
import { PlayerModel } from "../player/PlayerModel";
import { AccountRefusal, CreatePlayerErrorStr } from "./errors";
import { ServerLists } from "./ServerLists";

declare module "../../base/EventSystem" {
  interface EventArgs {
    ConnectSuccess: [];
  }
}

/** The code of an actor that does not exist. */
const NoActor = -7;
/** Milliseconds without a connection after which the player is told to wait, and after which the attempt ends. */
const Patience = 500;
const ConnectLimit = 10_000;

/**
 * The login model's part that signs in on the game server: password, actor, and in. Each new connection does so anew.
 */
export abstract class SocketLogin extends ServerLists {
  /** Owner of the timers that watch a connection open. */
  private readonly connecting = {};

  override OnInit(): void {
    super.OnInit();
    const socket = MainSocket.Ins;
    socket.listen(MsgId.loginOther, this.LoginOther, this);
    socket.listen(MsgId.loginKick, this.LoginKick, this);
    this.AddEvent(GameEvent.Socket_Reconnect, this, this.onReconnect);
  }

  override RestData(): void {
    super.RestData();
    TimeMgr.clearAll(this.connecting);
  }

  ConnectGateway(): void {
    GSdk.ClickEnterGame();
    const { serverIP, port } = this.userData.serverData;
    TimeMgr.clearAll(this.connecting);
    TimeMgr.once(Patience, this.connecting, () => this.ShowWait(CLanguage.GetText("c288")));
    TimeMgr.once(ConnectLimit, this.connecting, () => this.GiveUp());
    MainSocket.Ins.connectGateway(serverIP, port, () => this.ConnSeccess());
  }

  private GiveUp(): void {
    MainSocket.Ins.close();
    this.DispatchEvent(GameEvent.Event_HideWaitView);
    this.Refuse(CLanguage.GetText("c5"));
  }

  /** Also runs after every reconnect. */
  ConnSeccess(): void {
    TimeMgr.clearAll(this.connecting);
    this.DispatchEvent(GameEvent.ConnectSuccess);
    this.CCheckPwd();
  }

  CCheckPwd(): void {
    PlayerModel.Ins.playerIsInit = false;
    GSdk.ClickEnterGameBack();
    const { userAccount: account, userPwd: pwd } = this.userData;
    MainSocket.Ins.sendMsg(MsgId.loginCheckPwd, { srvId: this.serverId, account, pwd }, this.SCheckPwd, this);
  }

  SCheckPwd({ errorCode }: login.SCheckPwd): void {
    if (!errorCode) {
      this.CActorList();
      return;
    }
    // Another account can be typed.
    if (IsTestPlatform()) this.RestData();
    this.Refuse(AccountRefusal(errorCode));
  }

  CActorList(): void {
    MainSocket.Ins.sendMsg(MsgId.loginActorList, { bornSrvId: this.serverId }, this.SActorList, this);
  }

  SActorList({ list, last }: login.SActorList): void {
    if (list.length === 0) {
      this.CCreateActor();
      return;
    }
    const actor = list[last];
    if (!actor) {
      this.RefuseActor(NoActor);
      return;
    }
    this.SetActor(actor.actorId, actor.name, actor.createTime);
    this.CEnterGame();
  }

  CCreateActor(): void {
    const { pfid: pf } = Q7Platform.platformData;
    MainSocket.Ins.sendMsg(MsgId.loginCreateActor, { pf, srvId: this.serverId }, this.SCreateActor, this);
  }

  SCreateActor({ errorCode, actorId, time, name }: login.SCreateActor): void {
    if (errorCode || actorId <= 0) {
      this.RefuseActor(errorCode || NoActor);
      return;
    }
    this.SetActor(actorId, name, time);
    GSdk.CreateRole();
    this.CEnterGame();
  }

  CEnterGame(): void {
    const { actorId } = PlayerModel.Ins.playerData;
    const { pfid: pf } = Q7Platform.platformData;
    MainSocket.Ins.sendMsg(MsgId.loginEnterGame, { actorId, pf }, this.SEnterGame, this);
  }

  SEnterGame({ ret }: login.SEnterGame): void {
    if (ret) {
      this.RefuseActor(ret);
      return;
    }
    GameModelEntry.Clear();
    MainSocket.Ins.StartHeartBeat();
  }

  /** Another login took the account. */
  LoginOther(): void {
    MainSocket.Ins.doRobline();
  }

  /** The account was banned. */
  LoginKick(): void {
    Q7Platform.LoginOut();
  }

  /** From now on the socket itself says when it gives up. */
  onReconnect(isReconnecting: boolean): void {
    TimeMgr.clearAll(this.connecting);
    if (isReconnecting) this.ShowWait(Language.GetStr("l91"));
    else this.DispatchEvent(GameEvent.Event_HideWaitView);
  }

  private ShowWait(text: string): void {
    this.DispatchEvent(GameEvent.Event_ShowWaitView, [text, 1]);
  }

  private get serverId(): number | undefined {
    return this.userData.serverData.serverId;
  }

  private SetActor(actorId: number, name: string, createTime: number): void {
    Object.assign(PlayerModel.Ins.playerData, { actorId, name, createTime });
  }

  private RefuseActor(code: number): void {
    const text = CreatePlayerErrorStr(code);
    glog.Error("进入游戏失败", code, text);
    this.Refuse(text);
  }

  /** The login stops here. Whoever was in the game before the line broke has to log in again. */
  private Refuse(text: string): void {
    AddNotify_C(text);
    if (ports.states.GetCurState() === StateType.Login) this.ShowEnterBtn();
    else ports.states.changeState(StateType.Login);
  }

  /** An automatic login has hidden it. */
  protected ShowEnterBtn(): void {
    this.DispatchEvent(GameEvent.Event_Login_RefLastServer, true);
  }
}
