import { CFG, EventSystem, GameEvent, glog, LocalCache, LogTag } from "../../../base";
import {
  Callback,
  Component,
  Events,
  loader,
  type Node2D,
  Node3D,
  type Prefab,
  registerScript,
  stage,
  storage,
  UiButton,
  UiComponent,
  UiList,
  UiObject,
  UiText,
} from "../../../engine";
import { IsShieldAd, IsShieldAdAndRecharge } from "../../../features/common/unlocks";
import { PrivilegeModel } from "../../../features/vip/PrivilegeModel";
import { CommanderAnim, FightState, HeroOperate, ID, paces, View } from "../../../shared/battle";
import { soundNumbers } from "../../../shared/soundNumbers";
import { PrivilegeType } from "../../../shared/tables/privileges";
import { Adaptive, AddNotify_C, Scene3DMgr, SoundMgr } from "../../../ui";
import { partOf } from "../../../ui/view/ViewBase";
import { GameCtrl } from "../../GameCtrl";
import { HeroHeadNode } from "../pause/HeroHeadNode";
import { BossAlert } from "./BossAlert";
import { BossBanner } from "./BossBanner";
import { ExpBar } from "./ExpBar";
import { StepBadge } from "./StepBadge";
import { ViewHost } from "./ViewHost";
import { WallBar } from "./WallBar";

const speedKey = "PlaySpeed";
/** Over the cells, under the pieces. */
const zoneDepth = -15;

/** Attributes whose fall hurts the commander. */
const powers: readonly ID[] = [ID.AtkSpeed, ID.AtkRate, ID.DamageRate, ID.ExpRate];
/** Shown from the start on. */
const shown: readonly ID[] = [ID.Step, ID.StepDaily, ID.HP, ID.Shield, ID.MixSkillExpMax];

/** Panels of other parts of the battle. */
const mixSkill = "resources/prefab/ui/CommanderMixSkill.lh";
const toySkill = "resources/prefab/ui/CommanderToySkill.lh";
const stats = "resources/prefab/ui/StatsUI.lh";

/** The screen over a battle: moves, day, wall, experience, buttons, and the views that open. */
export class GameUI extends Component {
  static Ins: GameUI | null = null;

  /** `closed` runs once the view has closed. Nothing happens outside a battle. */
  static Open(view: View, closed: (() => void) | null = null): void {
    GameUI.Ins?.host.Open(view, closed);
  }

  /** A view lies over the battle, or is about to: the day may have ended while the player still chooses a skill. */
  static get isCovered(): boolean {
    return GameUI.Ins?.host.isEmpty === false;
  }

  private host!: ViewHost;
  private expBar!: ExpBar;
  private bossAlert!: BossAlert;
  private bossBanner!: BossBanner;
  private steps!: StepBadge;
  private wall!: WallBar;
  private btnSpeed!: UiButton;
  private btnHelpSkill!: UiButton;
  private info!: UiComponent;
  private readonly made = new Map<string, Node2D>();
  private readonly wanted = new Set<string>();
  private readonly heads = new HeroHeadNode();
  private speed = 0;

  override onAwake(): void {
    GameUI.Ins = this;
    Scene3DMgr.Ins.ShowCamera(false);
    const { battle } = GameCtrl;
    const { owner } = this;
    this.steps = new StepBadge(owner);
    this.info = partOf(owner, "info", UiComponent);
    this.host = new ViewHost(partOf(owner, "viewRoot", UiObject).node, battle);
    this.wall = new WallBar(owner);
    this.expBar = new ExpBar(owner, battle);
    this.bossAlert = new BossAlert(partOf(owner, "bossAlert", UiComponent), this.makeZone(), battle);
    this.bossBanner = new BossBanner(partOf(owner, "bossBanner", UiComponent));
    this.heads.InitUI(partOf(owner, "heroList", UiList));
    this.bindButtons();
    this.listen();

    for (const id of shown) this.updateAttr(id);
    if (battle.play.extraUI) this.want(battle.play.extraUI, true);
    this.updateSpeed();
    this.updateFightState(battle.data.state);
    this.updateHelpSkill();
    this.updateDay();
    this.adapt();
    this.checkBlur();
  }

  private bindButtons(): void {
    const { owner } = this;
    partOf(owner, "btnPause", UiButton).onClick(this, () => GameUI.Open(View.PauseUI));
    this.btnSpeed = partOf(owner, "btnSpeed", UiButton);
    this.btnSpeed.onClick(this, () => this.updateSpeed(true));
    this.btnHelpSkill = partOf(owner, "btnHelpSkill", UiButton);
    this.btnHelpSkill.onClick(this, this.clickHelpSkill);
    const btnStats = partOf(owner, "btnStats", UiButton);
    btnStats.on(Events.Changed, this, () => this.want(stats, btnStats.selected));
  }

  private listen(): void {
    EventSystem.AddEvent(GameEvent.GlobalAttr, this, this.updateAttr);
    EventSystem.AddEvent(GameEvent.MonsterKill, this, () => this.expBar.run());
    EventSystem.AddEvent(GameEvent.DragHero, this, (code) => this.bossAlert.dim(code));
    EventSystem.AddEvent(GameEvent.MoveWasted, this, () => {
      this.steps.showWaste();
      this.bossAlert.dim(HeroOperate.INVALID);
    });
    EventSystem.AddEvent(GameEvent.Monster_Entrance, this, this.presentBoss);
    EventSystem.AddEvent(GameEvent.FightState, this, this.updateFightState);
    EventSystem.AddEvent(GameEvent.NextDay, this, this.updateDay);
    EventSystem.AddEvent(GameEvent.Socket_Reconnect, this, (isLost) => isLost && this.interrupt());
    EventSystem.AddEvent(GameEvent.HelpSkill, this, this.updateHelpSkill);
    EventSystem.AddEvent(GameEvent.WaitingMask, this, this.toggleWaitingMask);
    const { grid, days } = GameCtrl.battle;
    grid.GridCount.on(() => this.bossAlert.update());
    // The camera moves on, and what belongs to wall and board would stay behind.
    days.WallFall.on(() => {
      for (const name of ["bottomArea", "bossAlert"]) partOf(this.owner, name, UiObject).visible = false;
    });
    stage.on(Events.Focus, this, this.checkBlur);
    stage.on(Events.Dark, this, this.interrupt);
    stage.on(Events.Resize, this, this.adapt);
    stage.on(Events.Online, this, () => this.host.LoadAgain());
  }

  override onDestroy(): void {
    GameUI.Ins = null;
    stage.offOwner(this);
    EventSystem.RemoveCallerEvent(this);
    this.expBar.destroy();
    this.heads.Clear();
    this.host.destroy();
  }

  /** Keeps clear of what covers the screen's upper edge. */
  private adapt(): void {
    partOf(this.owner, "topArea", UiObject).y = Adaptive.GetAdaptOff(true);
    this.bossAlert.update();
  }

  /** Lies on the board, and moves with it. */
  private makeZone(): Node3D | null {
    const zone = GameCtrl.Node?.owner.addChild(new Node3D());
    if (zone) zone.z = zoneDepth;
    return zone ?? null;
  }

  // Numbers

  private updateAttr(id: ID): void {
    const { attr, actions, playCommander } = GameCtrl.battle;
    const fell = attr.value(id) < (attr.lastValue[id] ?? 0);
    if (id === ID.Step) {
      this.steps.showStep();
      if (this.bossAlert.waits) this.bossAlert.update();
    } else if (id === ID.StepDaily) this.steps.showDaily();
    else if (id === ID.HP || id === ID.HPMax) {
      this.wall.showHP();
      if (id === ID.HP && fell && attr.HP > 0) playCommander.send(CommanderAnim.Hurt);
    } else if (id === ID.Shield || id === ID.ShieldMax) this.wall.showShield();
    else if (id === ID.MixSkillExpMax)
      this.want(mixSkill, actions.ExtraMap.mixSkill.length > 0 && attr.MixSkillExpMax > 0);
    else if (powers.includes(id) && fell) playCommander.send(CommanderAnim.Hurt);
  }

  private updateDay(): void {
    const { play, data } = GameCtrl.battle;
    const last = Math.max(...Object.keys(play.ChapterCfg).map(Number));
    const area = partOf(this.owner, "areaDay", UiComponent);
    area.visible = last > 1;
    area.getTransition("dawn")?.play();
    partOf(this.owner, "txtDay", UiText).text = `${data.day}/${last}`;
    this.bossAlert.updateDay();
    if (data.day > 1) SoundMgr.PlaySound(soundNumbers.newDay);
  }

  private presentBoss(uid: number): void {
    const monster = GameCtrl.battle.monsters.Get(uid);
    if (monster?.isBoss) this.bossBanner.show(monster.config);
  }

  private updateFightState(state: FightState): void {
    const { actions, attr } = GameCtrl.battle;
    const isFighting = state === FightState.Ing;
    this.expBar.showState(state);
    this.steps.showFight(isFighting);
    if (isFighting) {
      this.bossAlert.hide();
      this.checkBlur();
    }
    this.want(toySkill, isFighting && actions.ExtraMap.toySkill.length > 0 && attr.ToySkillExpMax > 0);
    const hasAds = !IsShieldAdAndRecharge(1) && !IsShieldAd();
    this.btnHelpSkill.visible = actions.HelpSkillEnable !== 0 && !isFighting && hasAds;
  }

  // Panels

  /** Shows a panel of another part, or hides it. It is made when it is first wanted. */
  private want(url: string, wanted: boolean): void {
    if (wanted) this.wanted.add(url);
    else this.wanted.delete(url);
    const node = this.made.get(url);
    if (node) node.active = wanted;
    else if (wanted) loader.load(url, Callback.make(this, this.addPanel, [url], true), null, "prefab");
  }

  private addPanel(url: string, prefab?: Prefab | null): void {
    if (!prefab || this.destroyed || this.made.has(url)) return;
    const node = this.info.node.addChild(prefab.create());
    this.made.set(url, node);
    node.active = this.wanted.has(url);
  }

  // Buttons

  /** A tap chooses the next pace; else the one that was chosen last holds. */
  private updateSpeed(chosen = false): void {
    const key = LocalCache.GetKeyPackId(speedKey);
    const isFast = PrivilegeModel.Ins.GetActivatedPgWithType(PrivilegeType.GameSpeed) > 0;
    const count = isFast ? paces.privileged : paces.ordinary;
    this.speed = (chosen ? this.speed + 1 : Number(storage.getItem(key)) || 0) % count;
    this.btnSpeed.icon = `ui://Battle/btn_speed_${this.speed}`;
    GameCtrl.battle.speed.add = this.speed;
    if (chosen) storage.setItem(key, `${this.speed}`);
  }

  private get canHelp(): boolean {
    return CFG.skillBaseCnf.helpSkillCount > GameCtrl.battle.actions.HelpSkillUsed;
  }

  private updateHelpSkill(): void {
    this.btnHelpSkill.icon = `ui://Battle/btn_help_${this.canHelp ? 1 : 0}`;
    const call = this.btnHelpSkill.getTransition("call");
    if (this.canHelp) call?.play(null, -1);
    else call?.stop(true);
  }

  private clickHelpSkill(): void {
    if (!GameCtrl.battle.board.mouseEnabled) return;
    if (this.canHelp) GameUI.Open(View.HelpSkillUI);
    else AddNotify_C("传送后重置");
  }

  // Breaks

  private checkBlur(): void {
    if (!stage.isFocused) this.interrupt();
  }

  /** A fight waits for who cannot follow it. */
  private interrupt(): void {
    const { days, speed } = GameCtrl.battle;
    if (days.Fighting && speed.scale !== 0) GameUI.Open(View.PauseUI);
  }

  private toggleWaitingMask(show: boolean): void {
    glog.Log(LogTag.Debug, "Mask: ", show);
    partOf(this.owner, "waitingMask", UiObject).visible = show;
  }
}

registerScript("GameUI", GameUI);
