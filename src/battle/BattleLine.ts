import { CFG, EventSystem, GameEvent, waitForAnswer } from "../base";
import { engineTimer } from "../engine";
import { ChapterModel } from "../features/home/ChapterModel";
import { MainSocket } from "../net/MainSocket";
import { MsgId } from "../net/schema/ProtoDict";
import type { fuben } from "../net/schema/schema.js";
import { BackupType, FightState, PlayType, Rebattle } from "../shared/battle";
import { format } from "../shared/text";
import { AddNotify_C, DualConfirmationView } from "../ui";
import { Backup } from "./Backup";
import { GameCtrl } from "./GameCtrl";
import { owned } from "./loadout";
import { loadout } from "./rules/loadout";
import type { BattleStart, Offer, Send } from "./rules/types";

declare module "../base/EventSystem" {
  interface EventArgs {
    HelpSkill: [];
    /** The reply to the result of a battle. */
    Settle: [reply: Settled];
    /** The line is back and the server has the whole log. */
    ContinuePlayLast: [];
    ConnectSuccess: [];
  }
}

export type Settled = fuben.SSettlement | fuben.SSkytowerSett | fuben.SFloatTowerSett | fuben.SLostRelicSett;

/** Milliseconds after which an offer that was refused is asked for again. */
const refusalPause = 5000;
/** From the tap on a way home until a sign tells that the result is still on its way. */
const leavePatience = 500;

const settleMessages = {
  [PlayType.Mainline]: MsgId.fubenSettlement,
  [PlayType.SkyTower]: MsgId.skytowerSettlement,
  [PlayType.SuspensionTower]: MsgId.floatTowerSettlement,
  [PlayType.LostRelic]: MsgId.lostRelicSettlement,
} as const;

const sendLog: Send = (step, entries) => {
  const { log } = GameCtrl.battle;
  MainSocket.Ins.sendMsg(MsgId.fubenStep, { step, action: entries.map((value) => ({ value })) }, (reply) =>
    log.Receive(reply.step, reply.ecode),
  );
};

/** What the page's battle and the server tell each other, also after a lost line. */
export class BattleLine {
  /** A settle request is on its way. */
  static #isSettling = false;
  /** The way home that the player has chosen meanwhile, and what takes the waiting sign away. */
  static #leave: (() => void) | null = null;
  static #endWait: (() => void) | null = null;
  /** Owns the timer that runs after a refused offer. */
  static readonly #refusal = {};

  static RecvPlay(message: fuben.SBattleInit): void {
    ChapterModel.Ins.onSendEnterGame = false;
    GameCtrl.Load(loadout(CFG, message, owned(message.bType - 1)), message.randomVer);
  }

  /** The battle is made. `held`: last step of its log on the server. */
  static open(held: number): void {
    const { log, start } = GameCtrl.battle;
    this.#isSettling = false;
    if (start.saved) log.ReUpload(held, sendLog, () => this.#connect());
    else this.#connect();
  }

  /** The battle cannot be shown: whatever comes for it is no longer heard. */
  static drop(): void {
    if (GameCtrl.isLive) GameCtrl.Data.uid = 0;
    this.close();
  }

  static close(): void {
    this.#isSettling = false;
    Backup.isExistBattle = false;
    this.#stay();
    engineTimer.clearAll(this.#refusal);
  }

  /** The server has the whole log: what waited for that is asked for now. */
  static #connect(): void {
    const { log, offers } = GameCtrl.battle;
    log.SetSocket(sendLog);
    offers.ProtoEnable = true;
    if (this.#isSettling) this.SendSettle();
    offers.Require();
  }

  /** The line is new: the log waits until the server has said how far it came. */
  static OnConnect(): void {
    if (!GameCtrl.isLive) return;
    engineTimer.clearAll(this.#refusal);
    GameCtrl.battle.log.SetSocket(null);
    GameCtrl.battle.offers.ProtoEnable = false;
  }

  /** After each login: the battle that the server remembers. */
  static RecvLast(last: fuben.SLastbattle): void {
    const { bId, step } = last;
    if (!GameCtrl.isLive) {
      Backup.ShowResume(last, (saved, held) => this.SendPlayLast(saved, held));
      return;
    }
    const { log, save } = GameCtrl.battle;
    if (bId === GameCtrl.Data.uid && log.ReUpload(step, sendLog, () => this.ReUploadVerifyEnd())) return;
    // Another page has played on meanwhile. Here nothing would be offered any more, and what is saved may be that page's.
    save.Clear(false);
    AddNotify_C("这场战斗已在别处继续");
    GameCtrl.Exit();
  }

  static ReUploadVerifyEnd(): void {
    MainSocket.Ins.sendMsg(MsgId.fubenRebattle, { flag: Rebattle.SentAgain });
    this.#connect();
    EventSystem.DispatchEvent(GameEvent.ContinuePlayLast);
  }

  /** A saved battle goes on, or none. */
  static SendPlayLast(saved: BattleStart | null, step: number): void {
    MainSocket.Ins.sendMsg(MsgId.fubenRebattle, { flag: saved ? Rebattle.Resumed : Rebattle.None });
    if (saved) GameCtrl.Load(saved, -1, step);
  }

  /** The server has found the log wrong: the battle is lost. */
  static refused(ecode: number): void {
    const lose = () => GameCtrl.battle.days.giveUp();
    DualConfirmationView(undefined, format(CFG.languageConfig.l247, ecode), lose, false);
  }

  // During the battle

  static RecvDay(message: fuben.SBattleDayInit): void {
    if (GameCtrl.isLive) GameCtrl.battle.days.RecvDay(message.board);
  }

  /** Asks until the answer is there; without cards it is an empty one. Answers come in order: none is a refusal. */
  static askOffer(pos: number): void {
    const { offers, data } = GameCtrl.battle;
    if (data.state === FightState.Settle) return;
    MainSocket.Ins.sendMsg(MsgId.fubenOpenBox, { pos });
    MainSocket.Ins.whenDone(() => {
      if (!offers.ProtoDataS) engineTimer.once(refusalPause, this.#refusal, () => offers.Require());
    });
  }

  /** Asked for, or again after an advert. */
  static RecvOffer(offer: Offer): void {
    if (GameCtrl.isLive) GameCtrl.battle.offers.Receive(offer);
  }

  static RecvHelpSkill({ ts, skillId }: fuben.SBattleHelpSkill): void {
    if (!GameCtrl.isLive) return;
    const { actions, save, board } = GameCtrl.battle;
    // A second claim may have brought the same help again.
    if (ts > actions.HelpSkillUsed) actions.Help(skillId);
    actions.HelpSkillUsed = ts;
    save.Serialize(BackupType.HelpSkill);
    // A move under way saves at its end: until then the board is not what the log tells.
    if (!board.isBusy) save.Save(BackupType.ActionData);
    EventSystem.DispatchEvent(GameEvent.HelpSkill);
    EventSystem.DispatchEvent(GameEvent.WaitingMask, false);
  }

  // The result

  static SendSettle(): void {
    const { data, attr, offers } = GameCtrl.battle;
    this.#isSettling = true;
    // After a lost line the server must have the whole log first: the end of the resend settles.
    if (!offers.ProtoEnable) return;
    const result = { id: data.chapter, lvId: data.day, win: attr.HP > 0 ? 1 : 0 };
    MainSocket.Ins.sendMsg(settleMessages[data.playType], result, (reply: Settled) => this.RecvSettle(reply));
  }

  static RecvSettle(reply: Settled): void {
    this.#isSettling = false;
    Backup.store(null);
    EventSystem.DispatchEvent(GameEvent.Settle, reply);
    this.#goHome();
  }

  /** The log goes with the battle: whoever left before the server had all of it would lose what he has won. */
  static LeaveSettled(leave: () => void): void {
    this.#leave = leave;
    if (!this.#isSettling) {
      this.#goHome();
      return;
    }
    this.#endWait ??= waitForAnswer(leavePatience);
    // A refused result brings no reply. After a lost line there is one to come.
    if (GameCtrl.battle.offers.ProtoEnable) MainSocket.Ins.whenDone(() => this.#goHome());
  }

  static #goHome(): void {
    const leave = this.#leave;
    this.#stay();
    leave?.();
  }

  static #stay(): void {
    this.#leave = null;
    this.#endWait?.();
    this.#endWait = null;
  }
}
