import { page, Sprite, stage } from "../../engine";
import { UIMgr } from "../manager/UIMgr";

/** Share of a tall screen's height that its notch takes. */
const resolutionAdaptOffsetScale = 0.045;
/** Height of the close button that a mini-game host draws over the game. */
const closeButton = 80;
const designRatio = stage.designWidth / stage.designHeight;

/** Fits the design to the real screen. */
export class Adaptive {
  /** Black bars beside the game, where the screen is wider than the design. */
  private static _mask: Sprite | null = null;

  static get ClientRatio(): number {
    return stage.clientRatio;
  }

  static GetRealHight(): number {
    return this.ClientRatio > designRatio ? stage.designHeight : stage.designWidth / this.ClientRatio;
  }

  /** How far the top of a screen's content has to move down. */
  static GetAdaptOff(isWxOff = false): number {
    const host = isWxOff && page.miniGameHost ? closeButton : 0;
    return this.ClientRatio < 0.5 ? host + resolutionAdaptOffsetScale * this.GetRealHight() : host;
  }

  /** Centres the UI on the stage. */
  static resize(): void {
    const { width, height } = stage;
    const isWide = width / height > designRatio;
    const margin = isWide ? Math.floor((width - height * designRatio) / 2) : 0;
    UIMgr.Instance.root.x = margin;
    if (isWide && !this._mask) {
      this._mask = stage.addChild(new Sprite());
      this._mask.zOrder = 100;
    }
    if (!this._mask) return;
    this._mask.visible = isWide;
    this._mask.graphics.clear();
    for (const x of [0, width - margin]) this._mask.graphics.drawRect(x, 0, margin, height, "#000000");
  }
}
