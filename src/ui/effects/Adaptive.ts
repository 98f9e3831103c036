import { page, stage } from "../../engine";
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

  /** Centres the UI on the stage. The page keeps the stage from growing wider than the design. */
  static resize(): void {
    const { width, height } = stage;
    UIMgr.Instance.root.x = Math.max(0, Math.floor((width - height * designRatio) / 2));
  }
}
