import { CFG, EventSystem, GameEvent } from "../../../base";
import {
  Callback,
  Component,
  Ease,
  Events,
  engineTimer,
  type SkeletonNode,
  Tween,
  type UiComponent,
  UiList,
  UiLoader,
  UiObject,
  UiProgressBar,
  UiText,
} from "../../../engine";
import { ID } from "../../../shared/battle";
import { soundNumbers } from "../../../shared/soundNumbers";
import { SoundMgr } from "../../../ui";
import { partOf } from "../../../ui/view/ViewBase";
import { GameCtrl } from "../../GameCtrl";
import type { Bar, Charged, Charges } from "../../rules/attacks/Charges";
import { BubbleTip } from "../damage/BubbleTip";

/** What a held slot shrinks to, and how a new charge makes it jump. */
const held = 0.9;
const jump = { scale: 1.18, ms: 220 };
const { chargeLands, chargeUsed, refusal } = soundNumbers;
const sounds = { lands: chargeLands, used: chargeUsed, refused: refusal };
/** How long a new charge flies. */
const flight = 260;

/** Animations of the flying charge: it gathers, then it bursts over its slot. */
const [Gather, Land] = ["gather", "land"];

/** A bar of skills that are charged in battle. The charges themselves live in the rules. */
export abstract class CommanderSkillBase extends Component {
  // Set by the file
  /** Milliseconds after which a held slot tells what its skill does. */
  tipsDelay = 500;
  /** From a skill's colour down to the flying charge's skin. */
  colorOffset = 0;

  protected abstract readonly bar: Bar;
  protected abstract readonly ids: { exp: ID; max: ID };
  protected skillLayout!: UiList;
  private expProgress!: UiProgressBar;
  private expValue!: UiText;
  private flyIcon!: SkeletonNode;
  private home = { x: 0, y: 0 };
  /** Slots whose new charge is on its way or waits to fly. */
  private readonly coming: number[] = [];
  private pressed = -1;

  protected get charges(): Charges {
    return GameCtrl.battle.charges;
  }

  override onAwake(): void {
    const { owner, charges, bar } = this;
    this.expProgress = partOf(owner, "expProgress", UiProgressBar);
    this.expValue = partOf(owner, "expValue", UiText);
    this.skillLayout = partOf(owner, "skillLayout", UiList);
    this.flyIcon = owner.getChildByName("flyIcon") as SkeletonNode;
    this.home = { x: this.flyIcon.x, y: this.flyIcon.y };
    this.flyIcon.visible = false;
    this.flyIcon.on(Events.Stopped, this, this.onFlyStopped);
    this.skillLayout.itemRenderer = (slot, cell) => this.initSlot(slot, cell as UiComponent);
    this.skillLayout.numItems = charges.skills(bar).length;
    charges.Gained.on((gain) => this.onGain(gain));
    charges.Spent.on(() => this.updateSlots());
  }

  override onEnable(): void {
    EventSystem.AddEvent(GameEvent.GlobalAttr, this, this.onAttr);
    this.updateExp();
    this.updateSlots();
  }

  override onDisable(): void {
    EventSystem.RemoveCallerEvent(this);
    this.forget();
  }

  override onDestroy(): void {
    Tween.clearAll(this.flyIcon);
  }

  // Experience

  private onAttr(id: ID): void {
    const { attr } = GameCtrl.battle;
    if (id === this.ids.exp || id === this.ids.max) engineTimer.frameOnce(1, this, this.updateExp);
    else if (id === ID.HP && attr.HP <= 0 && attr.Revive <= 0) this.owner.visible = false;
  }

  private updateExp(): void {
    if (this.destroyed) return;
    const { attr } = GameCtrl.battle;
    const [exp, max] = [attr.value(this.ids.exp), attr.value(this.ids.max)];
    this.expProgress.tweenValue(max > 0 ? exp / max : 0, 0.2);
    this.expValue.text = `${exp}/${max}`;
  }

  // Slots

  private initSlot(slot: number, cell: UiComponent): void {
    const skill = GameCtrl.battle.display.Get(this.charges.skills(this.bar)[slot]);
    cell.name = `item${slot}`;
    cell.touchable = skill !== null;
    if (skill) {
      cell.child("frame", UiLoader).url = skill.Color;
      cell.child("icon", UiLoader).url = skill.Icon;
    }
    cell.on(Events.Down, this, this.press, [slot, cell]);
    cell.on(Events.RollOut, this, this.leave, [cell]);
    cell.on(Events.Up, this, this.leave, [cell]);
    cell.on(Events.Click, this, this.tap, [slot]);
  }

  /** Charges that show: one that still flies isn't there yet. */
  protected shownCount(slot: number): number {
    return this.charges.count(this.bar, slot) - this.coming.filter((each) => each === slot).length;
  }

  protected updateSlots(): void {
    if (this.destroyed) return;
    for (const [slot, cell] of this.skillLayout.children.entries())
      this.updateSlot(slot, cell as UiComponent);
  }

  protected updateSlot(slot: number, cell: UiComponent): void {
    const count = this.shownCount(slot);
    cell.child("badge", UiObject).visible = count > 0;
    cell.child("count", UiText).text = count > 0 ? `${count}` : "";
    cell.child("cover", UiObject).visible = count <= 0;
  }

  // Fingers

  private press(slot: number, cell: UiObject): void {
    this.pressed = slot;
    cell.setScale(held, held);
    engineTimer.once(this.tipsDelay, this, this.describe, [slot, cell]);
  }

  private leave(cell: UiObject): void {
    cell.setScale(1, 1);
    engineTimer.clear(this, this.describe);
  }

  private tap(slot: number): void {
    if (this.pressed !== slot) return;
    this.pressed = -1;
    const used = this.shownCount(slot) > 0 && this.useSkill(slot);
    SoundMgr.PlaySound(used ? sounds.used : sounds.refused);
    if (used) this.updateSlots();
  }

  /** Held for long: the finger asks and doesn't use. */
  private describe(slot: number, cell: UiObject): void {
    this.pressed = -1;
    const text = GameCtrl.battle.display.Get(this.charges.skills(this.bar)[slot], true)?.Desc;
    if (text) BubbleTip.Show(text, cell, true);
  }

  protected forget(): void {
    this.pressed = -1;
    engineTimer.clear(this, this.describe);
  }

  useSkill(slot: number): boolean {
    return this.charges.useSkill(this.bar, slot);
  }

  addExp(exp: number): boolean {
    return this.charges.addExp(this.bar, exp);
  }

  // New charges

  private onGain({ bar, slot }: Charged): void {
    if (bar !== this.bar || this.destroyed) return;
    this.coming.push(slot);
    if (this.coming.length === 1) this.fly();
  }

  /** One after another, each in its skill's colour. */
  private fly(): void {
    const [slot] = this.coming;
    this.flyIcon.visible = slot !== undefined && this.owner.shown;
    if (slot === undefined) return;
    if (!this.flyIcon.visible) {
      // A hidden bar shows no flight.
      this.coming.length = 0;
      this.updateSlots();
      return;
    }
    const row = CFG.skillCnf[this.charges.skills(this.bar)[slot]];
    const color = row ? (CFG.heroGlobalConfig.color[row.color ?? 0] ?? 0) - this.colorOffset : 0;
    this.flyIcon.pos(this.home.x, this.home.y);
    this.flyIcon.showSkinByIndex(Math.max(1, color));
    this.flyIcon.play(Gather, false);
  }

  private onFlyStopped(): void {
    const [slot] = this.coming;
    if (slot === undefined) return;
    if (this.flyIcon.animationName === Land) {
      this.coming.shift();
      this.updateSlots();
      this.fly();
      return;
    }
    const cell = this.skillLayout.children[slot];
    const middle = cell.node.localToGlobal({ x: cell.width / 2, y: cell.height / 2 });
    const { x, y } = this.owner.globalToLocal(middle);
    const land = Callback.make(this, this.land, [cell], true);
    Tween.to(this.flyIcon, { x, y }, flight, Ease.quadIn, land);
  }

  private land(cell: UiObject): void {
    SoundMgr.PlaySound(sounds.lands);
    this.flyIcon.play(Land, false);
    cell.setScale(jump.scale, jump.scale);
    Tween.to(cell.node, { scaleX: 1, scaleY: 1 }, jump.ms, Ease.backOut);
  }
}
