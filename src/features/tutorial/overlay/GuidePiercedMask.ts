import { Callback, type Node2D, Node3D, stage, Tween } from "../../../engine";
import { GInput } from "../GInput";
import type { GuideUIData } from "../GuideData";
import { Darkness, type Hole } from "./Darkness";
import { boxOf, GuideCell } from "./GuideCell";

const darkness = 0.6;
const closeTime = 100;

/** Darkness that closes in on the target from all sides. What the finger has lifted stays above it. */
export class GuidePiercedMask extends GuideCell {
  private mask: Darkness | null = null;
  private hole: Hole | null = null;

  protected override isShown({ guideUIPMask }: GuideUIData): boolean {
    return guideUIPMask === true;
  }

  protected override show(target: Node2D): void {
    if (target instanceof Node3D) return;
    const { x, y, width, height } = boxOf(target);
    const mask = this._cellRoot.node.addChild(new Darkness(darkness));
    const hole = { x: 0, y: 0, width: stage.width, height: stage.height };
    this.mask = mask;
    this.hole = hole;
    GInput.SetDisableClick(true);
    const update = Callback.make(null, () => mask.leave(hole));
    const closed = Callback.make(null, () => GInput.SetDisableClick(false), null, true);
    const middle = { x: x + width / 2, y: y + height / 2, width: 0, height: 0 };
    Tween.to(hole, { ...middle, update }, closeTime, null, closed);
  }

  protected override clean(): void {
    if (this.hole) {
      Tween.clearAll(this.hole);
      GInput.SetDisableClick(false);
    }
    this.mask?.destroy();
    this.mask = this.hole = null;
  }
}
