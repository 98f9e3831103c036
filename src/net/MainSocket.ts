import {
  AppInfo,
  CheckBoxData,
  CheckBoxType,
  Device,
  EventSystem,
  GameEvent,
  Language,
  ports,
  Singleton,
  StateType,
  TimeMgr,
  waitForAnswer,
} from "../base";
import { FrameLoop, page } from "../engine";
import { GameSocket, type ReplyHandler, Trace } from "./GameSocket";
import { LineQuestion } from "./LineQuestion";
import { SocketState } from "./Socket";
import { MsgId, ProtoDict, type Request, type RequestId, type Response } from "./schema/ProtoDict";
import type { Fields } from "./schema/schema.js";

declare module "../base/EventSystem" {
  interface EventArgs {
    /** True when the connection is being restored, false whenever one opens. */
    Socket_Reconnect: [isStarting: boolean];
    /** The state as the device tells it. */
    Event_NetworkStatusChange: [isConnected: unknown];
  }
}

/** Why the offline dialog opens. */
export enum OfflineState {
  /** Reconnecting failed. */
  MAXRETRY = 1,
  /** Another login took the account. */
  ROBLINE = 2,
}

/** What the device's network report carries. */
interface NetworkStatus {
  isConnected: unknown;
}

/** The highest attempt number of a reconnect cycle; the first is 0. */
const MAX_RECONNECT_COUNT = 3;
/** Attempt n waits n of these; a socket error and the connection check wait one. Milliseconds. */
const RECONNECT_INTERVAL = 1000;
/** Milliseconds after which an attempt that neither opens nor fails has failed. */
const AttemptLimit = 10_000;
const HeartbeatTime = 3000;
const SweepTime = 1000;
/** Milliseconds between two frames that tell of a phone that slept. */
const SleepTime = 5000;
/** Milliseconds after which a player wants to see that his request is under way. */
const AnswerPatience = 2000;
/** Beats in a row without an answer after which the line counts as dead. */
const MaxHeartbeats = 2;

/** Without these replies the login stands still. */
const LoginRequests: readonly number[] = [
  MsgId.loginCheckPwd,
  MsgId.loginActorList,
  MsgId.loginCreateActor,
  MsgId.loginEnterGame,
];

/**
 * The connection to the game server. Once the player is in the game, beats show whether the line is alive. When it is
 * lost four attempts follow, each a second later than the last one, then the player is asked. A new line signs in like
 * the first one, and what the game asks for meanwhile waits.
 */
export class MainSocket extends GameSocket {
  private gateway = { address: "", port: 0 };
  private onGatewayConnect: (() => void) | null = null;
  /** Number of the next reconnect attempt. */
  private reconnectCount = 0;
  /** Beats since the last answered one. */
  private heartbeatCount = 0;
  private isChecking = false;
  /** Given once in place of the reason of the next close. */
  private closeReason: string | null = null;
  /** Requests that must not go out twice, while the server has yet to deal with them; each with the end of its wait. */
  private readonly asked = new Map<string, () => void>();
  /** The player is in the game; a line that comes back has to sign in again. */
  private hasEntered = false;
  /** Requests that came between the new line and the login; null while the line is free. */
  private early: (() => void)[] | null = null;
  private readonly question = new LineQuestion();
  /** Frames by direction and id, while somebody counts them. */
  private stats: Map<string, number> | null = null;

  static get Ins(): MainSocket {
    return Singleton(MainSocket);
  }

  constructor() {
    super(ProtoDict.getProto);
    this.setCallbacks(this.onConnect, this.onLineClosed, null, this.onError, this.onLog, this);
    const onStatus = (status: NetworkStatus) => this.onNetworkStatusChangeBack(status);
    if (isPhone()) {
      page.setGlobal("onNetworkStatusChange", onStatus);
      ports.RegisterNetwork();
    } else {
      page.global<(handler: typeof onStatus) => void>("onNetworkStatusChange")?.(onStatus);
    }
  }

  /** The address begins with "ws://" or "wss://". The callback runs after every opening, also of a reconnect. */
  connectGateway(address: string, port: number, onConnected: () => void): void {
    this.gateway = { address, port };
    this.onGatewayConnect = onConnected;
    this.connect(address, port);
  }

  /** What is asked for while a new line signs in waits for that: the server would refuse it. */
  override sendMsg<Id extends RequestId>(
    id: Id,
    ...request: [
      message?: Fields<Request<Id>> | null,
      onReply?: ReplyHandler<Response<Id>> | null,
      owner?: unknown,
      argument?: unknown,
    ]
  ): void {
    const send = () => super.sendMsg(id, ...request);
    if (this.early && !LoginRequests.includes(id)) this.early.push(send);
    else send();
  }

  /** For what is paid or claimed: a second quick tap sends nothing until the server has dealt with the first. */
  sendOnce<Id extends RequestId>(
    id: Id,
    message: Fields<Request<Id>>,
    onReply?: ReplyHandler<Response<Id>>,
  ): void {
    const request = `${id} ${JSON.stringify(message)}`;
    if (this.asked.has(request)) return;
    this.sendMsg(id, message, onReply);
    if (!this.isConnected) return;
    this.asked.set(request, waitForAnswer(AnswerPatience));
    this.whenDone(() => {
      this.asked.get(request)?.();
      this.asked.delete(request);
    });
  }

  /** Once the server has dealt with all that was sent. A refusal names no request, but answers come in order. */
  whenDone(done: () => void): void {
    this.sendMsg(MsgId.actorBeatTime, null, done);
  }

  /** The player has entered the game. */
  StartHeartBeat(): void {
    this.stopTimers();
    this.reconnectCount = 0;
    this.heartbeatCount = 0;
    this.hasEntered = true;
    const { early } = this;
    this.early = null;
    for (const send of early ?? []) send();
    this.heartbeat();
    TimeMgr.loop(HeartbeatTime, this, this.heartbeat);
    this.startSweep();
  }

  /** Another login took the account. */
  doRobline(): void {
    this.close();
    this.openOfflineView(OfflineState.ROBLINE);
  }

  /** For good: nothing that was under way opens a connection any more. */
  override close(): void {
    this.closeReason = null;
    this.onGatewayConnect = null;
    this.hasEntered = false;
    super.close();
    this.reconnectCount = 0;
    this.question.Withdraw();
    this.cancelAttempts();
    this.RemoveCheck();
    this.dropAll();
  }

  /** Drops the line as a bad network would. */
  $disconnect(): void {
    this.closeReason = "debug";
    this.hangUp();
  }

  /** Counts frames from now on, or ends it. */
  $statProtos(on = !this.stats): void {
    const stats = on ? new Map<string, number>() : null;
    this.stats = stats;
    this.traceProtos(on ? Trace.In | Trace.Out : 0, (direction, id) => {
      const key = (direction === Trace.In ? "s" : "c") + id;
      stats?.set(key, (stats.get(key) ?? 0) + 1);
      return false;
    });
  }

  /** A line for each kind of frame, the most frequent first: "s" from the server, "c" from here. */
  $getStatResult(): string {
    const counts = [...(this.stats ?? [])].sort(([, a], [, b]) => b - a);
    return counts.map(([key, count]) => `${key}: ${count}\n`).join("");
  }

  /** The upload of a battle's log is waited for without end. */
  protected override timeoutMsgFilter(id: number): boolean {
    return id !== MsgId.fubenStep;
  }

  protected override $msgQueueFilter(id: number): boolean {
    return id === MsgId.actorBeatTime;
  }

  protected override requestDropped(id: number): void {
    if (LoginRequests.includes(id)) this.onError();
    if (id === MsgId.actorBeatTime) this.forgetAsked();
  }

  private onConnect(): void {
    this.RemoveCheck();
    this.cancelAttempts();
    this.question.Withdraw();
    // A line that failed is only given up after a while; this one may have come sooner.
    this.dropAll();
    if (this.hasEntered) this.early = [];
    this.startSweep();
    this.onGatewayConnect?.();
    EventSystem.DispatchEvent(GameEvent.Socket_Reconnect, false);
  }

  private onLineClosed(reason?: unknown): void {
    const given = this.closeReason ?? reason;
    this.closeReason = null;
    this.onClose(given);
  }

  /** With a reason the connection was lost, without one it was given up. Also runs by timer. */
  private onClose(reason?: unknown): void {
    if (!isPhone()) TimeMgr.clear(this, this.onClose);
    this.dropAll();
    if (reason === undefined) return;
    this.reconnect();
    this.StartCheck();
  }

  private onError(): void {
    TimeMgr.once(RECONNECT_INTERVAL, this, this.onClose, ["error"]);
  }

  private onLog(line: string): void {
    console.log(line);
  }

  private heartbeat(): void {
    this.heartbeatCount += 1;
    if (this.heartbeatCount > MaxHeartbeats) this.reconnect(0);
    else this.sendMsg(MsgId.actorBeatTime, null, this.onHeartbeat, this);
  }

  private onHeartbeat(): void {
    this.heartbeatCount = 0;
  }

  /** Goes on with the present cycle unless a start is given. */
  private reconnect(startCount?: number): void {
    const attempt = startCount ?? this.reconnectCount;
    this.reconnectCount = attempt + 1;
    if (attempt > MAX_RECONNECT_COUNT) {
      this.openOfflineView(OfflineState.MAXRETRY);
      return;
    }
    if (attempt === 0) {
      this.question.Withdraw();
      EventSystem.DispatchEvent(GameEvent.Socket_Reconnect, true);
    }
    const delay = attempt * RECONNECT_INTERVAL;
    console.log(`[${attempt}] Reconnect in ${delay} ms`);
    // Attempts stand beside each other.
    if (delay > 0) TimeMgr.once(delay, this, this.RecconnectGateway, null, false);
    else this.RecconnectGateway();
  }

  private RecconnectGateway(): void {
    this.msgQueueEnabled(true);
    this.connect(this.gateway.address, this.gateway.port);
    TimeMgr.once(AttemptLimit, this, this.attemptEnded);
  }

  /** A browser would wait for minutes. */
  private attemptEnded(): void {
    if (this.state !== SocketState.CONNECTING) return;
    this.hangUp();
    this.onClose("silent");
  }

  private cancelAttempts(): void {
    TimeMgr.clear(this, this.RecconnectGateway);
    TimeMgr.clear(this, this.attemptEnded);
  }

  private startSweep(): void {
    TimeMgr.loop(SweepTime, this, this.sweep);
  }

  /** After a sleep the answers that have come are still to be read. */
  private sweep(): void {
    if (FrameLoop.interval < SleepTime) this.onRequestTimeOut(1);
  }

  /** Drops the requests that were waiting; their callers hear nothing. */
  private dropAll(): void {
    this.unresponsiveMsgs = [];
    this.early = null;
    this.forgetAsked();
    this.stopTimers();
  }

  /** What was asked for may be asked for again. */
  private forgetAsked(): void {
    for (const endWait of this.asked.values()) endWait();
    this.asked.clear();
  }

  private stopTimers(): void {
    TimeMgr.clear(this, this.heartbeat);
    TimeMgr.clear(this, this.sweep);
  }

  /** Phones may neither open a connection nor report its failure: there the next attempt comes by the clock. */
  private StartCheck(): void {
    if (!isPhone() || this.isChecking) return;
    this.RemoveCheck();
    if (LineQuestion.isDialogOpen) return;
    TimeMgr.loop(RECONNECT_INTERVAL, this, this.onClose, ["error"]);
    this.isChecking = true;
  }

  private RemoveCheck(): void {
    TimeMgr.clear(this, this.onClose);
    this.isChecking = false;
  }

  private openOfflineView(state: OfflineState): void {
    this.RemoveCheck();
    const toLogin = () => ports.states.changeState(StateType.Login);
    const question =
      state === OfflineState.ROBLINE
        ? new CheckBoxData({ desc: Language.GetStr("l94"), okFun: toLogin })
        : new CheckBoxData({
            desc: Language.GetStr("l89"),
            checkBoxType: CheckBoxType.CancelAndConfType,
            okFun: () => this.reconnect(0),
            cancelFun: toLogin,
          });
    this.question.Ask(question);
  }

  private onNetworkStatusChangeBack({ isConnected }: NetworkStatus): void {
    console.log("网络状态切换", isConnected);
    EventSystem.DispatchEvent(GameEvent.Event_NetworkStatusChange, isConnected);
    const isPlaying = ports.states.isInitState && ports.states.GetCurState() !== StateType.Login;
    if (!isPlaying || !this.onGatewayConnect) return;
    const isOffline = !isConnected || isConnected === "0" || isConnected === "false";
    if (isOffline) this.heartbeatCount = MaxHeartbeats + 1;
    else if (this.isConnected) return;
    // Now is the time to try, whatever was planned.
    this.cancelAttempts();
    this.reconnect(0);
  }
}

function isPhone(): boolean {
  return AppInfo.GetDevType() !== Device.WebAndMinGame;
}
