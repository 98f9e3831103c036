import type { UiObject } from "../../../engine";

/** A text that points at what it explains. */
export class BubbleTip {
  static Show(_msg: string, _node: UiObject, _removeByMouseOut = false, _closeHandler?: () => void): void {}
}
