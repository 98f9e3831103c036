import { GNode, glog, LogTag } from "../../base";
import type { UiImage, UiLoader } from "../../engine";
import type { FillMethod } from "../../shared/layout/format";

export enum ProgressFillType {
  None = 0,
  Horizontal = 1,
  Vertical = 2,
  RightAngle = 3,
  FlatAngle = 4,
  Circle = 5,
}

/** By type: how the picture fills, and from how many sides it can. */
const fills: readonly (readonly [method: FillMethod, origins: number])[] = [
  ["none", 1],
  ["horizontal", 2],
  ["vertical", 2],
  ["radial90", 4],
  ["radial180", 4],
  ["radial360", 4],
];

/** A picture that fills up. */
export class CommonProgress extends GNode {
  private image: UiImage | UiLoader | null = null;

  SetProgressImg(image: UiImage | UiLoader): void {
    this.image = image;
  }

  /** Without a maximum the value is the share itself. */
  SetValue(value: number, max = 0): void {
    if (this.hasImage(this.image)) this.image.fillAmount = max ? value / max : Math.min(value, 1);
  }

  SetFillType(type: ProgressFillType, origin = 0, clockWise = true): void {
    if (!this.hasImage(this.image)) return;
    const [method, origins] = fills[type] ?? ["none", 0];
    if (origin < 0 || origin >= origins) {
      glog.Error(LogTag.Debug, "填充设置有误！！！");
      return;
    }
    this.image.fill = { method, origin, clockwise: clockWise };
  }

  override OnDispose(): void {
    super.OnDispose();
    this.image = null;
  }

  private hasImage(image: UiImage | UiLoader | null): image is UiImage | UiLoader {
    if (!image) glog.Error(LogTag.Debug, "进度图未设置！！！");
    return image !== null;
  }
}
