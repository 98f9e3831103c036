import { AppInfo, CFG, CheckBoxData, CLanguage, EventSystem, GameEvent, ports, StateType } from "../base";
import {
  AnimationClipPlayer,
  engineTimer,
  loader,
  Node2D,
  Pool,
  type Prefab,
  page,
  SharedSpineRenderer,
  scenes,
} from "../engine";
import { ChapterModel } from "../features/home/ChapterModel";
import { GuideModel } from "../features/tutorial/GuideModel";
import { MainSocket } from "../net/MainSocket";
import { MsgId } from "../net/schema/ProtoDict";
import type { fuben } from "../net/schema/schema.js";
import { BackupType, ID, PlayType } from "../shared/battle";
import type { SeededNumbers } from "../shared/seededNumbers";
import { format } from "../shared/text";
import { AddNotify_C, DualConfirmationView } from "../ui";
import { LoadingMask } from "../ui/LoadingMask";
import { firstAssets, laterAssets } from "./assets";
import { Backup } from "./Backup";
import { played } from "./listen";
import { owned } from "./loadout";
import { PageEnv } from "./PageEnv";
import { Battle } from "./rules/Battle";
import { PlayTypeClass } from "./rules/days/playTypes";
import { loadout } from "./rules/loadout";
import { GameScene } from "./rules/scene";
import type { BattleData, BattleStart, Offer, Send } from "./rules/types";
import type { NodeCtrl } from "./view/scene/NodeCtrl";

declare module "../base/EventSystem" {
  interface EventArgs {
    NextDay: [];
    HelpSkill: [];
    /** The reply to the result of a battle. */
    Settle: [reply: Settled];
    /** The line is back and the server has the whole log. */
    ContinuePlayLast: [];
    ConnectSuccess: [];
  }
}

export type Settled = fuben.SSettlement | fuben.SSkytowerSett | fuben.SFloatTowerSett | fuben.SLostRelicSett;

const seededNumbers = "resources/config/modnar.json";

/** Longer than it takes to notice a dead line, after which offers are asked for again. */
const offerPatience = 12_000;

const settleMessages = {
  [PlayType.Mainline]: MsgId.fubenSettlement,
  [PlayType.SkyTower]: MsgId.skytowerSettlement,
  [PlayType.SuspensionTower]: MsgId.floatTowerSettlement,
  [PlayType.LostRelic]: MsgId.lostRelicSettlement,
} as const;

/** What the server hears after a login about the battle that it remembers. */
enum Rebattle {
  None,
  SentAgain,
  Resumed,
}

const sendLog: Send = (step, entries) => {
  const { log } = GameCtrl.battle;
  MainSocket.Ins.sendMsg(MsgId.fubenStep, { step, action: entries.map((value) => ({ value })) }, (reply) =>
    log.Receive(reply.step, reply.ecode),
  );
};

/** The page's door to its one battle: it comes with the server's word, lives as long as the scene, and is settled here. */
export class GameCtrl {
  /** The running battle; the last one stays readable. */
  static battle: Battle;
  /** The scene's root, as long as it is there. */
  static Node: NodeCtrl | null = null;
  /** A settle request is on its way. */
  static #isSettling = false;
  /** Owns the timer that runs while an offer is asked for. */
  static readonly #offerWait = {};

  static get Data(): BattleData {
    return this.battle.data;
  }

  /** A battle is running: the server knows it by its number. */
  static get isLive(): boolean {
    return this.battle?.data.uid > 0;
  }

  // The start

  static RecvPlay(message: fuben.SBattleInit): void {
    ChapterModel.Ins.onSendEnterGame = false;
    const start = loadout(CFG, message, owned());
    this.Load(start, message.randomVer);
  }

  /** `randomVer` -1: the numbers are those that the battle began with. `held`: last step of its log on the server. */
  static Load(start: BattleStart, randomVer: number, held = 0): void {
    const numbers = loader.getRes<SeededNumbers>(seededNumbers);
    if (!numbers || (randomVer >= 0 && numbers.ver !== randomVer)) {
      console.error(
        numbers ? `前后端配置版本不一致：${numbers.ver} ${randomVer}` : `找不到配置：${seededNumbers}`,
      );
      const okFun = () => AppInfo.Reload();
      ports.windows.OpenWin("CheckBoxView", new CheckBoxData({ desc: CLanguage.GetText("c205"), okFun }));
      return;
    }
    if (!PlayTypeClass[start.data.playType ?? PlayType.Mainline]) {
      console.error("未知战斗类型");
      return;
    }
    if (this.Node) {
      this.#leaveScene(() => this.Load(start, randomVer, held));
      return;
    }
    const env = new PageEnv(numbers.num);
    this.battle = new Battle(env, start);
    if (start.saved) this.battle.log.Deserialize(start.saved.verify, held);
    this.#isSettling = false;
    played.type = this.battle.data.playType;
    const later = laterAssets(this.battle).map((url) => ({ url }));
    const loaded = () => {
      env.loaded();
      loader.load(later);
    };
    ports.states.loadToState(StateType.Battle, firstAssets(this.battle), loaded, null, -1);
    if (start.saved) this.battle.log.ReUpload(held, sendLog, () => this.#connect());
    else this.#connect();
    if (!AppInfo.IsEditor()) return;
    // For the console.
    page.setGlobal("Ctrl", this);
    page.setGlobal("Action", this.battle.actions);
  }

  /** From one battle straight to the next: behind the curtain the old scene goes before the new battle is made. */
  static #leaveScene(left: () => void): void {
    const leave = () => {
      scenes.close(GameScene);
      engineTimer.frameOnce(1, this, left);
    };
    LoadingMask.Start(null, null, leave, null, -1);
  }

  /** The scene is built. */
  static OnCreate(node: NodeCtrl): void {
    this.Node = node;
    AnimationClipPlayer.gameClock = this.battle.speed;
    engineTimer.clear(this, this.#emptyPools);
    this.#tellBus();
    if (!this.battle.begin()) this.battle.later(this, () => this.Exit());
  }

  static OnDestroy(): void {
    const { battle } = this;
    battle.data.uid = 0;
    this.#isSettling = false;
    engineTimer.clearAll(this.#offerWait);
    this.Node = null;
    battle.log.Clear();
    battle.offers.Clear();
    battle.save.Clear(false);
    SharedSpineRenderer.Clear();
    AnimationClipPlayer.Clear();
    engineTimer.frameLoop(1, this, this.#emptyPools);
  }

  /** Passes on what screens, tutorial and models listen to. */
  static #tellBus(): void {
    const { attr, days, monsters, board, actions, offers, attacks } = this.battle;
    const tell = EventSystem.DispatchEvent.bind(EventSystem);
    attr.GlobalAttr.on((id) => tell(GameEvent.GlobalAttr, id));
    days.FightState.on((state) => tell(GameEvent.FightState, state));
    days.HelpSkill.on(() => tell(GameEvent.HelpSkill));
    days.NextDay.on(() => {
      if (this.Data.day > 1) GuideModel.Instance.SendFinish(1);
      tell(GameEvent.NextDay);
    });
    monsters.MonsterKill.on((monster) => tell(GameEvent.MonsterKill, monster));
    monsters.MonsterDie.on((uid) => tell(GameEvent.MonsterDie, uid));
    monsters.Monster_Entrance.on((uid) => tell(GameEvent.Monster_Entrance, uid));
    board.MixCount.on((runs) => tell(GameEvent.MixCount, runs));
    actions.CommanderTip.on((id) => tell(GameEvent.CommanderTip, id));
    actions.CommanderAction.on((id) => tell(GameEvent.CommanderAction, id));
    offers.SkillOption.on((offer) => tell(GameEvent.SkillOption, offer));
    offers.SelectSkill.on((id) => tell(GameEvent.SelectSkill, id));
    attacks.StatsDamage.on((type) => tell(GameEvent.StatsDamage, type));
  }

  // The line

  /** The server has the whole log: what waited for that is asked for now. */
  static #connect(): void {
    const { log, offers } = this.battle;
    log.SetSocket(sendLog);
    offers.ProtoEnable = true;
    if (this.#isSettling) this.SendSettle();
    offers.Require();
  }

  /** The line is new: the log waits until the server has said how far it came. */
  static OnConnect(): void {
    if (!this.isLive) return;
    engineTimer.clearAll(this.#offerWait);
    this.battle.log.SetSocket(null);
    this.battle.offers.ProtoEnable = false;
  }

  static RecvDay(message: fuben.SBattleDayInit): void {
    if (this.isLive) this.battle.days.RecvDay(message.board);
  }

  /** Who refuses answers nothing: then there is nothing to choose, and the battle goes on. */
  static askOffer(pos: number): void {
    MainSocket.Ins.sendMsg(MsgId.fubenOpenBox, { pos });
    const nothing = { pos, skill: [], selectSkill: [], curTimes: 0, allTimes: 0 };
    const giveUp = () => MainSocket.Ins.isConnected && this.RecvOffer(nothing);
    engineTimer.once(offerPatience, this.#offerWait, giveUp);
  }

  /** Asked for, or again after an advert. */
  static RecvOffer(offer: Offer): void {
    engineTimer.clearAll(this.#offerWait);
    if (this.isLive) this.battle.offers.Receive(offer);
  }

  static RecvHelpSkill({ ts, skillId }: fuben.SBattleHelpSkill): void {
    if (!this.isLive) return;
    const { actions, board, save } = this.battle;
    // A second claim may have brought the same help again.
    if (ts > actions.HelpSkillUsed) board.IdleCall(() => actions.Use(skillId, false));
    actions.HelpSkillUsed = ts;
    save.Serialize(BackupType.HelpSkill);
    save.Save(BackupType.ActionData);
    EventSystem.DispatchEvent(GameEvent.HelpSkill);
    EventSystem.DispatchEvent(GameEvent.WaitingMask, false);
  }

  /** After each login: the battle that the server remembers. */
  static RecvLast(last: fuben.SLastbattle): void {
    const { bId, step } = last;
    if (!this.isLive) {
      Backup.ShowResume(last, (saved, held) => this.SendPlayLast(saved, held));
      return;
    }
    const { log, save } = this.battle;
    if (bId === this.Data.uid && log.ReUpload(step, sendLog, () => this.ReUploadVerifyEnd())) return;
    // Another page has played on meanwhile. Here nothing would be offered any more, and what is saved may be that page's.
    save.Clear(false);
    AddNotify_C("这场战斗已在别处继续");
    this.Exit();
  }

  static ReUploadVerifyEnd(): void {
    MainSocket.Ins.sendMsg(MsgId.fubenRebattle, { flag: Rebattle.SentAgain });
    this.#connect();
    EventSystem.DispatchEvent(GameEvent.ContinuePlayLast);
  }

  /** A saved battle goes on, or none. */
  static SendPlayLast(saved: BattleStart | null, step: number): void {
    MainSocket.Ins.sendMsg(MsgId.fubenRebattle, { flag: saved ? Rebattle.Resumed : Rebattle.None });
    if (saved) this.Load(saved, -1, step);
  }

  /** The server has found the log wrong: the battle is lost. */
  static refused(ecode: number): void {
    const lose = () => {
      const { attr } = this.battle;
      attr.updateParam(ID.Revive, 0, 0);
      attr.updateParam(ID.HP, 0, 0);
    };
    DualConfirmationView(undefined, format(CFG.languageConfig.l247, ecode), lose, false);
  }

  // The end

  static SendSettle(): void {
    const { data, attr } = this.battle;
    this.#isSettling = true;
    // After a lost line the server must have the whole log first: the end of the resend settles.
    if (!this.battle.offers.ProtoEnable) return;
    const result = { id: data.chapter, lvId: data.day, win: attr.HP > 0 ? 1 : 0 };
    MainSocket.Ins.sendMsg(settleMessages[data.playType], result, (reply: Settled) => this.RecvSettle(reply));
  }

  static RecvSettle(reply: Settled): void {
    this.#isSettling = false;
    Backup.isExistBattle = false;
    EventSystem.DispatchEvent(GameEvent.Settle, reply);
  }

  /** Back to the mode's window, or to the menu of that name. */
  static Exit(menu?: { uiname: string }): void {
    this.battle.days.Fighting = false;
    ports.states.loadToState(StateType.Game, null, null, null, -1, menu);
  }

  // Nodes that are used again and again, by the address of their prefab

  static readonly UsingPool = new Set<string>();

  static PoolGet(prefab: Prefab): Node2D {
    return Pool.take(prefab.url, () => prefab.create());
  }

  static PoolRecover(node: Node2D): void {
    if (node.destroyed) return;
    node.removeSelf();
    this.UsingPool.add(node.prefabUrl);
    Pool.give(node.prefabUrl, node);
  }

  /** After a battle one node a frame, so that leaving is smooth. */
  static #emptyPools(): void {
    for (const sign of this.UsingPool) {
      if (Pool.list(sign).length > 0) {
        Pool.take(sign, () => new Node2D()).destroy();
        return;
      }
      this.UsingPool.delete(sign);
    }
    engineTimer.clear(this, this.#emptyPools);
  }
}
