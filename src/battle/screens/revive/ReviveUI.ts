import { CFG, EventSystem, GameEvent } from "../../../base";
import {
  engineTimer,
  KitTween,
  type Node2D,
  registerScript,
  type SkeletonNode,
  SpineClip,
  UiButton,
  UiText,
} from "../../../engine";
import { IsShieldAd, IsShieldAdAndRecharge } from "../../../features/common/unlocks";
import { GSdk } from "../../../features/platform/GSdk";
import { MainSocket } from "../../../net/MainSocket";
import { MsgId } from "../../../net/schema/ProtoDict";
import type { fuben } from "../../../net/schema/schema.js";
import { ReviveAnswer } from "../../../shared/battle";
import { soundNumbers } from "../../../shared/soundNumbers";
import { DualConfirmationView, SoundMgr } from "../../../ui";
import { NextStep } from "../../../ui/NextStep";
import { ViewBase } from "../../../ui/view/ViewBase";
import { GameCtrl } from "../../GameCtrl";

/** What the player has asked for last. */
enum Asked {
  Nothing,
  Paid,
  Ad,
}

/** Milliseconds in which the player sees the wall fall, before he is asked. */
const fallTime = 900;

/** Milliseconds after which a paid revive may be asked for again. */
const patience = 10_000;

/** The wall has fallen: somebody may build it up again, for diamonds or an advert. The server decides. */
export class ReviveUI extends ViewBase {
  /** Seconds to decide in, and those before the player may give up. */
  cd = 9;
  cdClose = 2;
  /** Slot of the animation on which the countdown rides. */
  bindName = "";
  #asked = Asked.Nothing;
  /** A finger that was busy in the fight pays nothing. */
  readonly #step = new NextStep();
  /** A paid revive is on its way until then. */
  #paysUntil = 0;
  #endTime = 0;
  #page!: Node2D;
  #anim!: SkeletonNode;
  #countdown!: UiText;
  #btnClose!: UiButton;

  override onAwake(): void {
    super.onAwake();
    this.#countdown = this.part("txtCountdown", UiText);
    this.#btnClose = this.part("btnClose", UiButton);
    const btnFree = this.part("btnFree", UiButton);
    const btnCost = this.part("btnCost", UiButton);
    btnFree.onClick(this, this.#watch);
    btnCost.onClick(this, this.#pay);
    // Who has paid waits for what he gets.
    this.#btnClose.onClick(this, () => this.#pays || this.#giveUp());
    btnCost.title = `×${CFG.mainlineGlobalConfig.reviveCons.count}`;
    this.#page = this.owner.getChildByName("page")!;
    this.#anim = this.#countdown.node.parent!.getChildByName("anim") as SkeletonNode;
    if (!IsShieldAdAndRecharge(1) && !IsShieldAd()) return;
    btnFree.visible = false;
    btnCost.x = (btnCost.parent!.width - btnCost.width) / 2;
  }

  override onEnable(): void {
    super.onEnable();
    this.#asked = Asked.Nothing;
    this.#paysUntil = 0;
    MainSocket.Ins.listen(MsgId.fubenRelive, this.#answered, this);
    EventSystem.AddEvent(GameEvent.ContinuePlayLast, this, this.#askAgain);
    this.#page.visible = false;
    this.owner.alpha = 0;
    GameCtrl.Node?.breakWall();
    engineTimer.once(fallTime, this, this.#ask);
  }

  #ask(): void {
    this.#page.visible = true;
    this.#step.begin();
    KitTween.to(0, 1, 0.25).setTarget(this.owner, "alpha");
    this.#endTime = Date.now() + this.cd * 1000;
    this.#anim.getComponent(SpineClip)?.replay();
    engineTimer.loop(1000, this, this.#count);
    this.#count();
    if (this.bindName) engineTimer.frameLoop(1, this, this.#ride);
  }

  override onDisable(): void {
    this.#asked = Asked.Nothing;
    engineTimer.clearAll(this);
    MainSocket.Ins.unlisten(MsgId.fubenRelive);
    EventSystem.RemoveCallerEvent(this);
  }

  #count(): void {
    const left = Math.max(0, Math.round((this.#endTime - Date.now()) / 1000));
    this.#btnClose.visible = this.cd - left >= this.cdClose;
    this.#countdown.text = String(left);
    if (left === 0) engineTimer.clear(this, this.#count);
  }

  #ride(): void {
    const bone = this.#anim.getSlotBone(this.bindName);
    if (!bone) return;
    this.#countdown.x = this.#anim.x + bone.worldX;
    this.#countdown.y = this.#anim.y - bone.worldY;
  }

  #watch(): void {
    this.#asked = Asked.Ad;
    GSdk.GSDKAd(CFG.mainlineGlobalConfig.freeReviveCons.id);
  }

  /** One request at a time, so that nobody pays twice. */
  #pay(): void {
    if (this.#pays || !this.#step.Accepts()) return;
    this.#paysUntil = Date.now() + patience;
    this.#asked = Asked.Paid;
    MainSocket.Ins.sendOnce(MsgId.fubenRelive, { id: GameCtrl.Data.chapter, flag: 0 });
  }

  get #pays(): boolean {
    return Date.now() < this.#paysUntil;
  }

  /** `flag` 1: the answer to the last request may have been lost. */
  #askAgain(): void {
    if (this.#asked !== Asked.Nothing)
      MainSocket.Ins.sendMsg(MsgId.fubenRelive, { id: GameCtrl.Data.chapter, flag: 1 });
  }

  #giveUp(): void {
    GameCtrl.battle.days.LackHP(false);
    this.close();
  }

  #answered({ type }: fuben.SRelive): void {
    this.#paysUntil = 0;
    if (type === ReviveAnswer.Refused && this.#asked === Asked.Paid) this.#giveUp();
    else if (type === ReviveAnswer.Refused)
      DualConfirmationView(CFG.languageConfig.l190, CFG.languageConfig.l251, null, false);
    else {
      const { diamondReviveReply, freeReviveReply } = CFG.mainlineGlobalConfig;
      GameCtrl.battle.later(this, this.#leave);
      SoundMgr.PlaySound(soundNumbers.revived);
      GameCtrl.battle.days.Revive(type === ReviveAnswer.Paid ? diamondReviveReply : freeReviveReply);
      EventSystem.RemoveCallerEvent(this);
    }
  }

  readonly #leave = () => this.close();
}

registerScript("ReviveUI", ReviveUI);
