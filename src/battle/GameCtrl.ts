import {
  AppInfo,
  CheckBoxData,
  CLanguage,
  EventSystem,
  GameEvent,
  LoadType,
  ports,
  ResMgr,
  StateType,
} from "../base";
import {
  AnimationClipPlayer,
  Callback,
  engineTimer,
  loader,
  page,
  SharedSpineRenderer,
  scenes,
} from "../engine";
import { GuideModel } from "../features/tutorial/GuideModel";
import { PlayType } from "../shared/battle";
import type { SeededNumbers } from "../shared/seededNumbers";
import { LoadingMask } from "../ui/LoadingMask";
import { firstAssets, laterAssets, pausePackage, seededNumbers } from "./assets";
import { BattleLine } from "./BattleLine";
import { BattlePool } from "./BattlePool";
import { played } from "./listen";
import { PageEnv } from "./PageEnv";
import { Battle } from "./rules/Battle";
import { PlayTypeClass } from "./rules/days/playTypes";
import { GameScene } from "./rules/scene";
import type { BattleData, BattleStart } from "./rules/types";
import type { NodeCtrl } from "./view/scene/NodeCtrl";

declare module "../base/EventSystem" {
  interface EventArgs {
    NextDay: [];
  }
}

/** The page's door to its one battle, which comes with the server's word and lives as long as its scene. */
export class GameCtrl {
  /** The running battle; the last one stays readable. */
  static battle: Battle;
  /** The scene's root, as long as it is there. */
  static Node: NodeCtrl | null = null;
  static #canStartFight = true;

  static get Data(): BattleData {
    return this.battle.data;
  }

  /** A battle is running: the server knows it by its number. */
  static get isLive(): boolean {
    return this.battle?.data.uid > 0;
  }

  // The tutorial's: all of it holds without a battle, too

  /** The bugs come, or are about to. */
  static get Fighting(): boolean {
    return this.Node !== null && this.battle.days.Fighting;
  }

  static GuidePauseFight(isPause: boolean): void {
    if (this.Node) this.battle.days.GuidePauseFight(isPause);
  }

  /** false: a board without moves waits. */
  static get canStartFight(): boolean {
    return this.#canStartFight;
  }

  static set canStartFight(can: boolean) {
    this.#canStartFight = can;
    if (this.battle) this.battle.board.canStartFight = can;
  }

  /** A board whose fight was held back may begin it. */
  static LetFight(): void {
    if (this.canStartFight) return;
    this.canStartFight = true;
    EventSystem.DispatchEvent(GameEvent.StartFight);
  }

  /** `randomVer` -1: the numbers are those that the battle began with. `held`: last step of its log on the server. */
  static Load(start: BattleStart, randomVer: number, held = 0): void {
    const begin = () => this.#begin(start, randomVer, held);
    // Who skips the film is quicker than a slow line.
    if (loader.getRes(seededNumbers)) begin();
    else loader.load(seededNumbers, Callback.make(null, begin, null, true));
  }

  static #begin(start: BattleStart, randomVer: number, held: number): void {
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
    this.battle.board.canStartFight = this.canStartFight;
    if (start.saved) this.battle.log.Deserialize(start.saved.verify, held);
    played.type = this.battle.data.playType;
    const later = laterAssets(this.battle).map((url) => ({ url }));
    const loaded = () => {
      env.loaded();
      loader.load(later);
      ResMgr.LoadAsset(pausePackage, LoadType.PackageLoad, null, null, false);
    };
    ports.states.loadToState(StateType.Battle, firstAssets(this.battle), loaded, null, -1);
    BattleLine.open(held);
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
    // Not the battle clock, which goes by ticks: several in a frame would count as one.
    AnimationClipPlayer.gameClock = node.scene.timer;
    BattlePool.emptyNow();
    this.#tellBus();
    if (!this.battle.begin()) this.battle.later(this, () => this.Exit());
  }

  static OnDestroy(): void {
    const { battle } = this;
    battle.data.uid = 0;
    BattleLine.close();
    this.Node = null;
    battle.log.Clear();
    battle.offers.Clear();
    battle.save.Clear(false);
    SharedSpineRenderer.Clear();
    AnimationClipPlayer.Clear();
    BattlePool.empty();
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

  /** Back to the mode's window, or to the menu of that name. */
  static Exit(menu?: { uiname: string }): void {
    this.battle.days.Fighting = false;
    ports.states.loadToState(StateType.Game, null, null, null, -1, menu);
  }
}
