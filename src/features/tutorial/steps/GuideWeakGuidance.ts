import { GameEvent, glog, LogTag, TimeMgr } from "../../../base";
import { Events, engineTimer, isTouched, Node2D, stage, UiButton, UiComponent } from "../../../engine";
import { effectNumbers } from "../../../shared/effectNumbers";
import { SpineAnimMgr, ViewName } from "../../../ui";
import { GuideViewLogic } from "../GuideViewLogic";
import { pointOn } from "../overlay/GuideCell";
import type { BehaviorResult } from "../tree/Behavior";
import { whenThere } from "../whenThere";
import { CommConditionalLogic } from "./GuideStep";

/** How far the palm lies beside the fingertip. */
const palm = 75;

/** A way to whoever shows something: it may lead to somebody else by now, or to nobody. */
const isSearch = (path: string) => path.includes("?");

/** The player stands already where it would lead. */
function isOpenTab({ uiObject }: Node2D): boolean {
  if (uiObject instanceof UiButton && uiObject.selected) return true;
  return uiObject instanceof UiComponent && uiObject.getChild("BgBright")?.visible === true;
}

/**
 * A finger on something that the player may tap. It covers nothing and forbids nothing. Of several that could show at
 * once only that of the first guide does.
 */
export class GuideWeakGuidance extends CommConditionalLogic {
  static override readonly key = "GuideWeakGuidance";
  /** The frame in which a finger has shown last. */
  private static shownIn = -1;
  private isOver = false;
  /** Its window has closed: the next tap on the quest strip lets the finger look again. */
  private isAway = false;
  private target: Node2D | null = null;
  private holder: Node2D | null = null;
  private effect: number | undefined;

  protected override start(): void {
    this.isOver = this.isAway = false;
    this.search();
    const window = ViewName[this.row.path.split(".")[2] ?? ""];
    this.listen(GameEvent.Event_ViewClose, (name) => {
      if (name !== window) return;
      this.isAway = true;
      this.takeAway();
    });
    this.listen(GameEvent.Event_ClickMainTask, () => {
      if (this.isAway) this.search();
    });
  }

  private search(): void {
    const { path } = this.row;
    this.takeAway();
    whenThere(this, path, (found) => {
      const target = isSearch(path) ? GuideViewLogic.GetNode(path) : found;
      // The strip may have led elsewhere: the next tap on it counts as well.
      if (target) this.point(target);
      // Nobody shows it just now: a skill has been played, or the battle is over.
      else if (isSearch(path)) this.search();
      else if (!this.isAway) {
        glog.Error(LogTag.Guide, "新手引导路径为空", path);
        this.isOver = true;
      }
    });
  }

  /** In the target's window, with which it comes and goes. */
  private point(target: Node2D): void {
    const { path, arrowDirection } = this.row;
    this.isAway = false;
    this.target = target;
    this.holder = GuideViewLogic.GetNode(path.split(".", 3).join("."))!.addChild(new Node2D());
    this.holder.name = "GuideFinger";
    this.holder.mouseEnabled = false;
    this.holder.rotation = arrowDirection * 90;
    this.holder.visible = false;
    this.effect = SpineAnimMgr.PlaySpAnim(effectNumbers.finger, this.holder);
    // Tabs answer to the touch and hear of no click.
    const isTab = target.hasListener(Events.Down) && !target.hasListener(Events.Click);
    target.on(isTab ? Events.Down : Events.Click, this, this.tapped);
  }

  private tapped(): void {
    this.isOver = true;
  }

  override OnUpdate(): BehaviorResult {
    this.follow();
    return super.OnUpdate();
  }

  /** Bars slide, lists scroll and screens turn; and a row that has gone may come again. */
  private follow(): void {
    const { target, holder } = this;
    if (!target || !holder) return;
    if (target.destroyed) {
      this.search();
      return;
    }
    const { path } = this.row;
    const meant = isSearch(path) ? GuideViewLogic.GetNode(path) : target;
    if (meant && meant !== target) {
      this.search();
      return;
    }
    if (target.shown && isOpenTab(target)) {
      this.isOver = true;
      holder.visible = false;
      return;
    }
    const [x, y] = this.row.arrowPos ?? [0, 0];
    const middle = pointOn(target, null);
    const at = holder.parent!.globalToLocal(middle);
    holder.pos(at.x + x, at.y + y);
    // At the edge of the screen the other hand has room.
    const palmX = middle.x + palm * Math.cos((holder.rotation * Math.PI) / 180);
    holder.scale(palmX < 0 || palmX > stage.width ? -1 : 1, 1);
    const { currFrame } = engineTimer;
    const isFree = target.shown && meant !== null && GuideWeakGuidance.shownIn !== currFrame;
    // A window that has opened over it wants something else.
    holder.visible = isFree && isTouched(target, middle.x, middle.y);
    if (holder.visible) GuideWeakGuidance.shownIn = currFrame;
  }

  protected override isDone(): boolean {
    return this.isOver;
  }

  private takeAway(): void {
    TimeMgr.clearAll(this);
    this.target?.off(Events.Click, this);
    this.target?.off(Events.Down, this);
    SpineAnimMgr.RemoveSp(this.effect);
    this.holder?.destroy();
    this.target = this.holder = null;
    this.effect = undefined;
  }

  protected override end(): void {
    this.takeAway();
  }
}
