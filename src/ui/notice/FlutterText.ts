import { KitTween, UiComponent, UiPackage, UiText } from "../../engine";
import type { FlutterTextType } from "./notify";

/** Seconds that a notice stays. */
const showTime = 1;
/** Above and below the text together. */
const margin = 36;

/** A notice on the screen. */
export class FlutterText {
  tipsType!: FlutterTextType;
  private readonly TipsLable: UiText;
  private timer: KitTween | null = null;
  private complete: ((notice: FlutterText) => void) | null = null;

  constructor(private readonly view: UiComponent) {
    this.TipsLable = view.child("TipsLable", UiText);
  }

  /** Nothing when the package has no such component. */
  static Create(packageName: string, resName: string, parent: UiComponent): FlutterText | null {
    const view = UiPackage.create(packageName, resName);
    return view instanceof UiComponent ? new FlutterText(parent.addChild(view)) : null;
  }

  /** The notice is as high as its text. */
  SetText(text: string): void {
    this.TipsLable.text = text;
    this.view.height = this.TipsLable.height + margin;
  }

  SetOnCompleteFun(complete: (notice: FlutterText) => void): void {
    this.complete = complete;
  }

  StartShow(x: number, y: number): void {
    this.SetActive(true);
    this.view.setXY(x, y);
    this.view.getTransition("show")?.play();
    this.timer = KitTween.delayedCall(showTime).setTarget(this.view).onComplete(this, this.OnTweenComplete);
  }

  OnTweenComplete(): void {
    this.complete?.(this);
  }

  StopHide(): void {
    this.timer?.kill();
    this.timer = null;
    this.SetActive(false);
  }

  SetActive(show: boolean): void {
    this.view.visible = show;
  }

  Dispose(): void {
    this.StopHide();
    this.view.dispose();
  }
}
