import { GameEvent, ports, StateType, TimeMgr } from "../../../base";
import {
  Events,
  ListenerList,
  type Node2D,
  Node3D,
  type PointerEvent2D,
  stage,
  UiObject,
} from "../../../engine";
import { effectNumbers } from "../../../shared/effectNumbers";
import { SpineAnimMgr } from "../../../ui";
import { GuideArrowType, type GuideUIData } from "../GuideData";
import { GuideViewLogic } from "../GuideViewLogic";
import { boxOf, GuideCell, pointOn } from "./GuideCell";

/** Milliseconds after which a tap anywhere counts as one on the target. */
const patience = 5000;

/** Where a lifted target belongs. */
interface Home {
  parent: Node2D;
  index: number;
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
  clickSize: number | undefined;
}

/**
 * The finger that taps. Its target shows above the darkness until the step ends, and the tap first ends the step: what
 * it opens would else be held back.
 */
export class GuideArrow extends GuideCell {
  private target: Node2D | null = null;
  private home: Home | null = null;
  /** The target's own listeners, while the step runs. */
  private held: ListenerList | null = null;
  private effect: number | undefined;
  private canSkip = false;

  override OnInitUI(): void {
    this.AddEvent(GameEvent.Event_Guide_RestoreNodePos, this, this.RestoreNodePos);
  }

  protected override isShown({ guideUIArrow }: GuideUIData): boolean {
    return guideUIArrow?.arrowType === GuideArrowType.ClickArrow;
  }

  protected override show(target: Node2D): void {
    const { guideHollowOut, guidePos } = this._guideUIData!;
    this.target = target;
    if (GuideViewLogic.isFuiNode(guidePos.path)) this.holdBack(target);
    target.on(Events.Click, this, this.ClickNode);
    if (!guideHollowOut && !(target instanceof Node3D)) this.MoveNode(target);
    this.point(target);
    if (guideHollowOut) {
      if (this.held) stage.on(Events.Click, this, this.ClickHole);
      return;
    }
    if (ports.states.GetCurState() === StateType.Battle) return;
    stage.on(Events.Click, this, this.ClickSkip);
    TimeMgr.once(patience, this, this.SetSkip);
  }

  protected override giveUp(): void {
    this.OptOver();
  }

  protected override clean(): void {
    this.RestoreNodePos();
    SpineAnimMgr.RemoveSp(this.effect);
    this.effect = undefined;
    this.canSkip = false;
    stage.off(Events.Click, this);
  }

  /** Tells the step; false when it does not take the tap. */
  OptOver(): boolean {
    return this._guideUIData?.guideUIArrow?.optOver?.() ?? false;
  }

  private ClickNode(event: PointerEvent2D): boolean {
    if (!this.OptOver()) return false;
    const { held } = this;
    this.giveBack();
    held?.dispatch([event]);
    return true;
  }

  /** A tap on something that lies on the target, as the gift on its quest, counts as one on the target. */
  private ClickHole(event: PointerEvent2D): void {
    if (!this.held) return;
    const { x, y, width, height } = boxOf(this.target!);
    const [right, down] = [event.stageX - x, event.stageY - y];
    if (right >= 0 && right < width && down >= 0 && down < height) this.ClickNode(event);
  }

  private SetSkip(): void {
    this.canSkip = true;
  }

  private ClickSkip(event: PointerEvent2D): void {
    if (this.canSkip && this.ClickNode(event)) stage.off(Events.Click, this);
  }

  /** In front of all, on the target's middle or where the step wants it. */
  private point(target: Node2D): void {
    const { arroWpos, direction = 0 } = this._guideUIData!.guideUIArrow!;
    const { node } = this._cellRoot;
    this.effect ??= SpineAnimMgr.PlaySpAnim(effectNumbers.finger, node);
    this._viewRoot.node.addChild(node);
    const { x, y } = pointOn(target, arroWpos);
    this._cellRoot.setXY(x, y);
    this._cellRoot.rotation = direction * 90;
  }

  // The target's listeners

  private holdBack(target: Node2D): void {
    const own = target.GetDelegate(Events.Click);
    if (!own || own.empty) return;
    this.held = new ListenerList();
    own.Copy(this.held);
    target.offAll(Events.Click);
  }

  private giveBack(): void {
    if (this.held) this.target?.AddDelegate(Events.Click, this.held);
    this.held = null;
  }

  // The target's place

  /** Onto the overlay, where it looks as before. */
  private MoveNode(target: Node2D): void {
    const { parent, x, y, scaleX, scaleY, uiObject } = target;
    if (!parent || target.width === 0 || target.height === 0) return;
    const clickSize = uiObject instanceof UiObject ? uiObject.clickSize : undefined;
    this.home = { parent, index: parent.getChildIndex(target), x, y, scaleX, scaleY, clickSize };
    const before = boxOf(target);
    this._viewRoot.node.addChild(target);
    const after = boxOf(target);
    target.scale((scaleX * before.width) / after.width, (scaleY * before.height) / after.height);
    if (uiObject instanceof UiObject) uiObject.clickSize = target.scaleX;
    const moved = boxOf(target);
    target.pos(target.x + before.x - moved.x, target.y + before.y - moved.y);
  }

  /** Puts the target back as it was. */
  RestoreNodePos(): void {
    const { target, home } = this;
    target?.off(Events.Click, this, this.ClickNode);
    this.giveBack();
    this.target = this.home = null;
    if (!target || !home || target.destroyed || home.parent.destroyed) return;
    home.parent.addChildAt(target, home.index);
    target.scale(home.scaleX, home.scaleY).pos(home.x, home.y);
    if (target.uiObject instanceof UiObject) target.uiObject.clickSize = home.clickSize;
  }
}
