import {
  CheckBoxData,
  CLanguage,
  GameEvent,
  GameModelEntry,
  glog,
  Language,
  ports,
  StateType,
  TimeMgr,
  type WaitSign,
  waitForAnswer,
} from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { login } from "../../net/schema/schema.js";
import { NoActor, WrongPassword } from "../../shared/login";
import { AddNotify_C } from "../../ui";
import { GSdk } from "../platform/GSdk";
import { IsTestPlatform, Q7Platform } from "../platform/Q7Platform";
import { PlayerModel } from "../player/PlayerModel";
import { AccountRefusal, CreatePlayerErrorStr } from "./errors";
import { LocalServerModel } from "./LocalServerModel";
import { ServerLists } from "./ServerLists";

declare module "../../base/EventSystem" {
  interface EventArgs {
    ConnectSuccess: [];
  }
}

/** Milliseconds after which an attempt to connect ends. */
const ConnectLimit = 10_000;

/**
 * The login model's part that signs in on the game server: password, actor, and in. Each new connection does so anew.
 * All the while the player waits, and taps do nothing.
 */
export abstract class SocketLogin extends ServerLists {
  /** Owner of the timers that watch a connection open. */
  private readonly connecting = {};
  /** Ends the wait until the player is in the game. */
  private endWait = () => {};
  /** Number of the present attempt to connect: an older one goes no further. */
  private attempts = 0;

  override OnInit(): void {
    super.OnInit();
    const socket = MainSocket.Ins;
    socket.listen(MsgId.loginOther, this.LoginOther, this);
    socket.listen(MsgId.loginKick, this.LoginKick, this);
    this.AddEvent(GameEvent.Socket_Reconnect, this, this.onReconnect);
    this.AddEvent(GameEvent.Event_Player_Init, this, this.HideWait);
    this.AddEvent("Event_WaitGivenUp", this, this.GiveUp);
  }

  override RestData(): void {
    super.RestData();
    this.stop();
  }

  ConnectGateway(): void {
    GSdk.ClickEnterGame();
    const { serverIP, port } = this.userData.serverData;
    this.ShowWait();
    TimeMgr.clearAll(this.connecting);
    const attempt = ++this.attempts;
    const fail = () => this.Refuse(CLanguage.GetText("c5"));
    // They have come while the player signed in, unless the line is slow: then he waits, or taps the sign away.
    ports.LoadFeatures().then(() => {
      if (attempt !== this.attempts) return;
      TimeMgr.once(ConnectLimit, this.connecting, fail);
      MainSocket.Ins.connectGateway(serverIP, port, () => this.ConnSeccess());
    }, fail);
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
    if (!IsTestPlatform()) {
      this.Refuse(AccountRefusal(errorCode));
      return;
    }
    const refuse = () => {
      // The player can type another account.
      this.RestData();
      this.Refuse(AccountRefusal(errorCode));
    };
    if (errorCode === WrongPassword) this.ReadPassword(refuse);
    else refuse();
  }

  /** The server may have another password than when the page was opened. */
  private ReadPassword(unchanged: () => void): void {
    LocalServerModel.Ins.Refresh(() => {
      const { password } = LocalServerModel.Ins;
      if (password === this.userData.userPwd) {
        unchanged();
        return;
      }
      this.userData.userPwd = password;
      this.CCheckPwd();
    });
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

  /** From now on the socket itself says when it gives up. A line that stands again still has to sign in. */
  onReconnect(isReconnecting: boolean): void {
    TimeMgr.clearAll(this.connecting);
    if (isReconnecting) this.ShowWait([Language.GetStr("l91"), 1, true]);
  }

  protected ShowWait(sign?: WaitSign): void {
    const endLast = this.endWait;
    this.endWait = waitForAnswer(0, sign);
    endLast();
  }

  protected HideWait(): void {
    this.endWait();
    this.DispatchEvent(GameEvent.Event_HideWaitView);
  }

  private get serverId(): number | undefined {
    return this.userData.serverData.serverId;
  }

  private SetActor(actorId: number, name: string, createTime: number): void {
    const { playerData } = PlayerModel.Ins;
    // The server tells it later, and only to who has risen.
    if (playerData.actorId !== actorId) playerData.upLevelTime = undefined;
    Object.assign(playerData, { actorId, name, createTime });
  }

  private RefuseActor(code: number): void {
    const text = CreatePlayerErrorStr(code);
    glog.Error("进入游戏失败", code, text);
    this.Refuse(text);
  }

  /** A line that stayed open would ask again when it drops. */
  private stop(): void {
    MainSocket.Ins.close();
    TimeMgr.clearAll(this.connecting);
    this.attempts++;
    this.HideWait();
  }

  /** The player may try again at once, or choose another server. */
  protected GiveUp(): void {
    if (ports.states.GetCurState() !== StateType.Login) return;
    this.stop();
    this.ShowEnterBtn();
  }

  /** The login stops here. Whoever was in the game before the line broke has to log in again. */
  private Refuse(text: string): void {
    this.stop();
    if (ports.states.GetCurState() === StateType.Login) {
      AddNotify_C(text);
      this.ShowEnterBtn();
      return;
    }
    ports.states.changeState(StateType.Login);
    // A notice would be gone before he has understood where he is.
    ports.windows.OpenWin("CheckBoxView", new CheckBoxData({ desc: text }));
  }

  /** The player can try again. An automatic login has hidden the button. */
  protected ShowEnterBtn(): void {
    this.HideWait();
    this.DispatchEvent(GameEvent.Event_Login_RefLastServer, true);
  }
}
