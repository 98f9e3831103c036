import { GElement } from "../../base";
import { Ease, KitTween, type UiComponent, type UiObject } from "../../engine";
import { soundNumbers } from "../../shared/soundNumbers";
import { type ViewCell, ViewCellNoAnim } from "../manager/layers";
import { SoundMgr } from "../sound/SoundMgr";

export enum ViewAnimOper {
  Open = 0,
  Close = 1,
}

type EndCallback = (animator: ViewPopAnimSize, oper: ViewAnimOper, component: UiComponent) => void;

/** Seconds of a whole opening. */
const totalTime = 0.48;
/** An opening swings past the full size and back; each step with its seconds. */
const steps = [
  { to: 1.1, time: 0.18 },
  { to: 1, time: 0.1 },
  { to: 1.01, time: 0.1 },
  { to: 1, time: 0.1 },
];
const startScale = 0.7;
const closing = { to: 0.3, time: 0.2 };

/** Lets a window spring open, or shrink away. */
export class ViewPopAnimSize extends GElement {
  private end: EndCallback | null = null;
  private tween: KitTween | null = null;
  private fade: KitTween | null = null;
  /** Puts the window back after it has been scaled about its middle. */
  private restore: (() => void) | null = null;

  SetPlayAnimFun(end: EndCallback): void {
    this.end = end;
  }

  /** `anchor`: the target is the whole window, which else has its origin in the corner. */
  StartAnim(
    target: UiObject,
    oper: ViewAnimOper,
    component: UiComponent,
    anchor: boolean,
    layer: ViewCell,
  ): void {
    if (anchor) {
      const { pivotX, pivotY, x, y } = target;
      target.setPivot(0.5, 0.5);
      this.restore = () => {
        target.setPivot(pivotX, pivotY);
        target.setXY(x, y);
      };
    }
    const ended = () => {
      this.restore?.();
      this.restore = null;
      this.end?.(this, oper, component);
    };
    const isOpening = oper === ViewAnimOper.Open;
    if (!ViewCellNoAnim[layer])
      SoundMgr.PlaySound(isOpening ? soundNumbers.windowOpens : soundNumbers.windowCloses);
    const mask = component.getChild("Mask");
    if (!isOpening) {
      if (mask) mask.alpha = 1;
      this.scale(target, 1, closing, ended);
      return;
    }
    if (mask) this.fade = KitTween.to(0, 1, totalTime).setTarget(mask, "alpha");
    const from = ViewCellNoAnim[layer] ? 1 : startScale;
    this.step(target, from, 0, ended);
  }

  override OnDispose(): void {
    this.end = null;
    this.tween?.kill();
    this.tween = null;
    this.fade?.kill();
    this.fade = null;
    this.restore?.();
    this.restore = null;
  }

  private step(target: UiObject, from: number, index: number, ended: () => void): void {
    const step = steps[index];
    if (step) this.scale(target, from, step, () => this.step(target, step.to, index + 1, ended));
    else ended();
  }

  private scale(target: UiObject, from: number, { to, time }: (typeof steps)[0], done: () => void): void {
    target.setScale(from, from);
    this.tween = KitTween.to(from, to, time)
      .setEase(Ease.linear)
      .setTarget(target)
      .onUpdate(null, ({ x }) => target.setScale(x, x))
      .onComplete(null, done);
  }
}
