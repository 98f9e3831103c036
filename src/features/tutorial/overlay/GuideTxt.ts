import { type Node2D, stage, UiText } from "../../../engine";
import type { GuideUIData } from "../GuideData";
import { GuideCell, pointOn } from "./GuideCell";

/** The bubble stays so far from the screen's edges. */
const margin = 16;
const within = (place: number, size: number, room: number) =>
  Math.max(margin, Math.min(place, room - size - margin));

/** The step's words, in a bubble beside the target. */
export class GuideTxt extends GuideCell {
  protected override isShown({ guideUIText }: GuideUIData): boolean {
    return Boolean(guideUIText?.textPos);
  }

  protected override show(target: Node2D): void {
    const { textPos, textKey } = this._guideUIData!.guideUIText!;
    const { x, y } = pointOn(target, textPos);
    const bubble = this._cellRoot;
    bubble.setXY(within(x, bubble.width, stage.width), within(y, bubble.height, stage.height));
    bubble.child("Content", UiText).text = textKey;
  }
}
