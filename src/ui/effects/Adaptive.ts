import { page, Sprite, stage } from "../../engine";
import { UIMgr } from "../manager/UIMgr";

/** Share of a tall screen's height that its notch takes. */
const resolutionAdaptOffsetScale = 0.045;
/** Height of the close button that a mini-game host draws over the game. */
const closeButton = 80;
const designRatio = stage.designWidth / stage.designHeight;

/** The side of the screen that keeps its design length; the other one grows. */
export enum AdaptiveType {
  Height = 0,
  Width = 1,
}

/** Fits the design to the real screen. Lengths are in design units. */
export class Adaptive {
  /** Black bars beside the game, where the screen is wider than the design. */
  private static _mask: Sprite | null = null;

  static get ClientRatio(): number {
    return stage.clientRatio;
  }

  static adaptiveType(): AdaptiveType {
    return this.ClientRatio > designRatio ? AdaptiveType.Height : AdaptiveType.Width;
  }

  static GetRealHight(): number {
    return this.adaptiveType() === AdaptiveType.Height
      ? stage.designHeight
      : stage.designWidth / this.ClientRatio;
  }

  static GetRealWidth(): number {
    return this.adaptiveType() === AdaptiveType.Height
      ? stage.designHeight * this.ClientRatio
      : stage.designWidth;
  }

  /** From a place on the stage to the same place in the centred UI, along x. */
  static GetLowRatioOff(): number {
    return (stage.designWidth - this.GetRealWidth()) / 2;
  }

  /** How far the top of a screen's content has to move down. */
  static GetAdaptOff(isWxOff = false): number {
    const host = isWxOff && page.miniGameHost ? closeButton : 0;
    return this.ClientRatio < 0.5 ? host + resolutionAdaptOffsetScale * this.GetRealHight() : host;
  }

  /** Centres the UI on the stage. */
  static resize(): void {
    const { width, height } = stage;
    const uiWidth = height * designRatio;
    const isWide = width / height > designRatio;
    const margin = isWide ? Math.floor((width - uiWidth) / 2) : 0;
    UIMgr.Instance.root.x = margin;
    if (isWide && !this._mask) {
      this._mask = stage.addChild(new Sprite());
      this._mask.zOrder = 100;
    }
    if (!this._mask) return;
    this._mask.visible = isWide;
    this._mask.graphics.clear();
    // They reach over the edges of the screen.
    for (const x of [margin - width, margin + uiWidth]) {
      this._mask.graphics.drawRect(x, 0, width, height, "#000000");
    }
  }
}
