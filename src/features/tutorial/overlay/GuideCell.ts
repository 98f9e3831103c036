import { glog, LogTag, TimeMgr } from "../../../base";
import type { Node2D, Point } from "../../../engine";
import { CellNode } from "../../../ui";
import type { GuideUIData } from "../GuideData";
import { whenThere } from "../whenThere";
import type { Hole } from "./Darkness";

/** A part of the overlay. It shows, or hides, for each step anew. */
export abstract class GuideCell extends CellNode {
  protected _guideUIData: GuideUIData | null = null;

  /** Whether the step has this part. */
  protected abstract isShown(data: GuideUIData): boolean;
  protected abstract show(target: Node2D): void;
  /** The target did not come. */
  protected giveUp(): void {}
  /** Takes back what it did for the last step. */
  protected clean(): void {}

  override CellRefresh(data: GuideUIData): void {
    TimeMgr.clearAll(this);
    this.clean();
    this._guideUIData = data;
    this.SetActive(false);
    if (!this.isShown(data)) return;
    const { path } = data.guidePos;
    whenThere(this, path, (target) => {
      if (target) {
        this.SetActive(true);
        this.show(target);
      } else {
        glog.Error(LogTag.Guide, "新手引导路径为空", path);
        this.giveUp();
      }
    });
  }

  override OnReleaseUI(): void {
    this.clean();
    this._guideUIData = null;
  }
}

/** Where a node shows on the stage: its box, or its origin when it has none. */
export function boxOf(node: Node2D): Hole {
  const { width, height, anchorX, anchorY } = node;
  const { x, y } = node.localToGlobal({ x: -anchorX * width, y: -anchorY * height });
  const end = node.localToGlobal({ x: (1 - anchorX) * width, y: (1 - anchorY) * height });
  return { x, y, width: end.x - x, height: end.y - y };
}

/** From a node's corner as far as the step says, else its middle. */
export function pointOn(node: Node2D, off: Point | null): Point {
  const { x, y, width, height } = boxOf(node);
  return off ? { x: x + off.x, y: y + off.y } : { x: x + width / 2, y: y + height / 2 };
}
