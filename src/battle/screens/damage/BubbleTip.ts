import {
  Callback,
  Ease,
  Events,
  type Point,
  registerScript,
  stage,
  Tween,
  UiObject,
  UiText,
} from "../../../engine";
import { View } from "../../../shared/battle";
import { ViewBase } from "../../../ui/view/ViewBase";
import { GameUI } from "../hud/GameUI";
import { PasuingBubbleBlackboard } from "../pause/PasuingBubbleBlackboard";
import { bubbleShift } from "./bubblePlace";

const zoom = 300;

/** A text that points at what it explains. */
export class BubbleTip extends ViewBase {
  static #anchor: Point = { x: 0, y: 0 };
  static #text = "";
  static #removeByMouseOut = false;

  /** Above the node. `removeByMouseOut`: it lasts as long as the finger stays; else until the next tap. */
  static Show(
    msg: string,
    node: UiObject,
    removeByMouseOut = false,
    closeHandler: (() => void) | null = null,
  ): void {
    BubbleTip.#anchor = node.node.localToGlobal({ x: Math.trunc(node.width / 2), y: 0 });
    BubbleTip.#text = msg;
    BubbleTip.#removeByMouseOut = removeByMouseOut;
    GameUI.Open(View.BubbleTip, closeHandler);
  }

  // Set by the file
  /** Share of the bubble's width at which its pointer sits. */
  anchorX = 0.5;
  offsetGap = 30;
  private scaleNode!: UiObject;
  private bubble!: UiObject;
  private content!: UiText;
  /** Distance of the text from the bubble's corner, and its widest width. */
  private margin = { x: 0, y: 0 };
  private widest = 0;

  override onAwake(): void {
    super.onAwake();
    this.scaleNode = this.part("scaleNode", UiObject);
    this.bubble = this.part("bubble", UiObject);
    this.content = this.part("content", UiText);
    this.margin = { x: this.content.x, y: this.content.y };
    this.widest = this.content.width;
    this.owner.on(Events.Click, this, this.close);
  }

  override onEnable(): void {
    super.onEnable();
    PasuingBubbleBlackboard.ShowBattleBubble();
    const place = this.owner.globalToLocal(BubbleTip.#anchor);
    const { node } = this.scaleNode;
    node.pos(place.x, place.y).scale(1, 1);
    this.layOut(place.x);
    // The next tap is for what lies below.
    this.owner.mouseEnabled = !BubbleTip.#removeByMouseOut;
    if (!BubbleTip.#removeByMouseOut) return;
    stage.on(Events.Up, this, this.shrink);
    node.scale(0, 0);
    Tween.to(node, { scaleX: 1, scaleY: 1 }, zoom, Ease.circInOut);
  }

  override onDisable(): void {
    PasuingBubbleBlackboard.CloseBubble();
    stage.offOwner(this);
    Tween.clearAll(this.scaleNode.node);
  }

  private layOut(x: number): void {
    const { content, margin, bubble } = this;
    content.width = this.widest;
    content.text = BubbleTip.#text;
    const width = Math.min(content.textWidth, this.widest) + 2 * margin.x;
    content.width = width - 2 * margin.x;
    bubble.setSize(width, content.textHeight + 2 * margin.y);
    const shift = bubbleShift({ width, anchor: this.anchorX, gap: this.offsetGap }, x, this.owner.width);
    bubble.x = -shift;
  }

  private shrink(): void {
    Tween.clearAll(this.scaleNode.node);
    const closed = Callback.make(this, this.close, null, true);
    Tween.to(this.scaleNode.node, { scaleX: 0, scaleY: 0 }, zoom, Ease.circInOut, closed);
  }
}

registerScript("BubbleTip", BubbleTip);
