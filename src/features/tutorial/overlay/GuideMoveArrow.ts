import { glog, LogTag } from "../../../base";
import { Ease, KitTween, type Node2D } from "../../../engine";
import { GuideArrowType, GuideDirection, type GuideUIData, waysOnBoard } from "../GuideData";
import { GuideCell, pointOn } from "./GuideCell";

const way = 100;
const seconds = 1;
const still = [0, 0] as const;

/** The finger that shows a swap, again and again. */
export class GuideMoveArrow extends GuideCell {
  protected override isShown({ guideUIArrow }: GuideUIData): boolean {
    return guideUIArrow?.arrowType === GuideArrowType.MoveArrow;
  }

  protected override show(target: Node2D): void {
    const { arroWpos, direction = GuideDirection.NoOpt } = this._guideUIData!.guideUIArrow!;
    if (!arroWpos) {
      glog.Error(LogTag.Guide, "新手引导移动箭头坐标不能配空");
      return;
    }
    const { x, y } = pointOn(target, arroWpos);
    const [columns, rows] = waysOnBoard[direction] ?? still;
    KitTween.to2(x, y, x + columns * way, y + rows * way, seconds)
      .setEase(Ease.linear)
      .setRepeat(-1)
      .setTarget(this._cellRoot, ["x", "y"]);
  }

  protected override clean(): void {
    KitTween.kill(this._cellRoot);
  }
}
